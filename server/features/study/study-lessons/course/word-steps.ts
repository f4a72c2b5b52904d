import { firstSentences } from '../../../../course/content/first-sentences';
import type { CourseMedia } from '../../../../course/media-for';
import { piecesOf, withGap, withPlaces } from '../../../lessons/word-lessons/sentences';
import { isInFull, type Taught, type TaughtInFull } from './taught';
import type { Draft } from './types';

const OPTIONS = 4;

/**
 * Answers to choose from: the lesson's key word, and then wrong ones from other lessons. Words of the same
 * word class are preferred.
 */
function optionsOf({ entry }: TaughtInFull) {
  const all = Object.values(firstSentences);
  // This is -1 for the sentences of the onboarding, which aren't in the list.
  const place = all.indexOf(entry);
  const isAlike = (wordClass: string) => Number(wordClass === entry.word[2]);
  return [entry, ...all.slice(place + 1), ...all.slice(0, Math.max(0, place))]
    .map(({ word }) => word)
    .sort((a, b) => isAlike(b[2]) - isAlike(a[2]))
    .slice(0, OPTIONS)
    .map(([en, , , vi], at) => ({ answer_en: en, answer_vi: vi, is_true_answer: at === 0 }));
}

/**
 * The fields shared by all steps in which a word of the sentence is missing. Each type of step has its own
 * name for `gapped`.
 */
function gapIn({ sentence: [en, vi], word }: Taught, media: CourseMedia) {
  const gap = withGap(en, word);
  return { gapped: gap.sentence, word: gap.word, sentence_vi: vi, audio: media.voice(en) };
}

const clipOf = ({ entry, sentence: [en] }: TaughtInFull, media: CourseMedia) =>
  media.clip(entry.scene, en);

export function guessMeaning(taught: TaughtInFull, media: CourseMedia): Draft | undefined {
  const { word, entry } = taught;
  if (!entry.mixed) return undefined;
  return {
    type: 'CODE_SWITCHING_WORD',
    data: {
      description: 'Đoán nghĩa của từ được tô màu',
      sentence: entry.mixed,
      word,
      image: media.scene(entry.scene),
      audio: media.voice(word),
      answers: optionsOf(taught),
    },
  };
}

export const sayWord = ({ word, entry }: TaughtInFull, media: CourseMedia): Draft => ({
  type: 'SPEAKING_WORD',
  data: {
    description: 'Nói từ tiếng Anh có nghĩa là',
    word,
    meaning_vi: entry.word[3],
    pronunciation: entry.word[1],
    intro_audio: media.voice('Say this word in English.'),
    audio: media.voice(word),
    sentence_audio: media.voice(word),
  },
});

export function watchAndChoose(taught: TaughtInFull, media: CourseMedia): Draft {
  const { gapped, ...gap } = gapIn(taught, media);
  return {
    type: 'LISTEN_VIDEO_WORD',
    data: {
      description: 'Xem video và chọn từ còn thiếu',
      video: clipOf(taught, media),
      hide_sentence: gapped,
      ...gap,
      answers: optionsOf(taught),
    },
  };
}

export function watchAndSay(taught: TaughtInFull, media: CourseMedia): Draft {
  const { gapped, ...gap } = gapIn(taught, media);
  const options = optionsOf(taught).flatMap(({ answer_en, answer_vi }, at) => [
    [`word_en${at + 1}`, answer_en],
    [`word_vi${at + 1}`, answer_vi],
  ]);
  return {
    type: 'LISTEN_VIDEO_WORD_SPEAK',
    data: {
      description: 'Xem video và nói từ còn thiếu',
      video: clipOf(taught, media),
      sentence: gapped,
      ...gap,
      ...Object.fromEntries(options),
    },
  };
}

export function arrangeWord(taught: Taught, media: CourseMedia): Draft {
  const { gapped, ...gap } = gapIn(taught, media);
  return {
    type: 'LISTEN_ARRANGE_WORD',
    data: {
      description: 'Sắp xếp thành từ còn thiếu',
      video: isInFull(taught) ? clipOf(taught, media) : undefined,
      sentence_en: gapped,
      ...gap,
      // Only the word is played, because the step continues a second after the answer, which would cut off
      // the whole sentence.
      audio: media.voice(gap.word),
      answers: piecesOf(gap.word),
    },
  };
}

export function listenAndSay(taught: TaughtInFull, media: CourseMedia): Draft {
  const { gapped, ...gap } = gapIn(taught, media);
  return {
    type: 'LISTEN_ARRANGE_WORD_SPEAK',
    data: {
      description: 'Nghe và nói từ còn thiếu',
      video: clipOf(taught, media),
      sentence: gapped,
      ...gap,
      answers: piecesOf(gap.word),
    },
  };
}

export function typeWord(taught: Taught, media: CourseMedia): Draft {
  const { gapped, ...gap } = gapIn(taught, media);
  return {
    type: 'GUESSING_SENTENCE_WORD',
    data: { description: 'Hoàn thành câu sau', hide_sentence: gapped, ...gap },
  };
}

export function namePicture({ entry }: TaughtInFull, media: CourseMedia): Draft | undefined {
  const word = entry.pictured;
  if (!word) return undefined;
  return {
    type: 'GUESSING_IMAGE',
    data: {
      description: 'Nhìn tranh và nói từ',
      word,
      image: media.scene(word),
      audio: media.voice(word),
    },
  };
}

export function placeWord({ word, entry }: TaughtInFull): Draft | undefined {
  if (!entry.order) return undefined;
  const [en, vi] = entry.variant;
  const { sentence, ...verdicts } = withPlaces(en, word, entry.order);
  return {
    type: 'DRAG_DROP_WORD',
    data: {
      description: 'Kéo từ vào đúng chỗ trong câu',
      word,
      word_type: entry.word[2],
      hide_sentence: sentence,
      sentence_en: en,
      sentence_vi: vi,
      ...verdicts,
    },
  };
}
