import type { FlexiblePhraseData } from '../../../../../src/features/study/phrase-steps/phrases/DynamicPhraseTab';
import type { PhraseQnaData } from '../../../../../src/features/study/phrase-steps/phrases/QnaPhraseClone';
import type { LearningCardData } from '../../../../../src/features/study/scored-steps/card/card';
import type { TranslatePhraseData } from '../../../../../src/features/study/scored-steps/prompt/LearnTranslatePhrase';
import { plainText } from '../../../../../src/utils/texts';
import type { CourseMedia } from '../../../../course/media-for';
import { letterTips } from './letter-tips';
import { isInFull, type Taught, type TaughtInFull } from './taught';
import type { Draft } from './types';

/**
 * All spellings in which speech recognition may report these letters. It adds silent letters to them: a
 * doubled consonant, an "e" at the end or an apostrophe.
 */
function spellingsOf(letters: string) {
  if (/^[aeiou]$/.test(letters)) return [letters, `${letters}'`];
  const forms = letters.length === 1 ? [letters, letters + letters] : [letters];
  return forms.flatMap((form) => [form, `${form}e`, `${form}'`]);
}

const tipsFor = (text: string) =>
  Object.entries(letterTips).flatMap(([key, tip_content]) =>
    key
      .split(' ')
      .flatMap(spellingsOf)
      .filter((letter) => plainText(text).toLowerCase().includes(letter))
      .map((letter) => ({ letter, tip_content })),
  );

/** Hides the key word, and then the longest of the other words, until a third of the words are hidden. */
function masked(sentence: string, keyWord: string) {
  const words = sentence.split(' ');
  const weightOf = (word: string) => {
    const letters = word.replace(/[^a-z]/gi, '');
    return letters === keyWord ? sentence.length : letters.length;
  };
  const hidden = [...words.entries()]
    .sort(([, a], [, b]) => weightOf(b) - weightOf(a))
    .slice(0, Math.ceil(words.length / 3))
    .map(([at]) => at);
  return words
    .map((word, at) => (hidden.includes(at) ? word.replace(/[a-z'’]/gi, '_') : word))
    .join(' ');
}

/**
 * A card with a sentence to repeat. A learner who finds it hard practises its key word, and then the whole
 * sentence again.
 */
export function readCard(taught: Taught, media: CourseMedia): Draft {
  const { sentence, word } = taught;
  const entry = isInFull(taught) ? taught.entry : undefined;
  const card = (description: string, en: string, vi?: string, ipa?: string) => ({
    description,
    sentence_en: en,
    sentence_vi: vi,
    ipa,
    intro_audio: media.voice('Listen and repeat.'),
    sentence_audio: media.voice(en),
    letter_tips: tipsFor(en),
  });
  return {
    type: 'LEARNING_CARD',
    data: {
      ...card('Nghe và nhắc lại', ...sentence, entry?.ipa),
      improve_section: [
        card('Luyện riêng từ này', word, entry?.word[3], entry?.word[1]),
        card('Giờ thử lại cả câu nhé', ...sentence, entry?.ipa),
      ],
    } satisfies LearningCardData,
  };
}

export const fillSentence = ({ sentence: [en, vi], word }: Taught, media: CourseMedia): Draft => ({
  type: 'FLEXIBLE_PHRASE',
  data: {
    description: 'Nghe rồi nói cả câu',
    sentence_en: en,
    sentence_hide: masked(en, word),
    sentence_vi: vi,
    intro_audio: media.voice('Listen, then say the whole sentence.'),
    sentence_audio_auto_play: media.voice(en),
    sentence_audio_speaker: media.voice(en),
  } satisfies FlexiblePhraseData,
  expected: [en],
});

/** Like `fillSentence`, but a picture is shown instead of the translation. */
export function fillByPicture(taught: TaughtInFull, media: CourseMedia): Draft {
  const step = fillSentence(taught, media);
  return { ...step, data: { ...step.data, image: media.scene(taught.entry.scene) } };
}

export const tutorSays = (content: string, audio?: string) => ({
  type: 'text',
  owner: 'lumora',
  content,
  audio,
});

export function answerCue(taught: TaughtInFull, media: CourseMedia): Draft {
  const [en, vi] = taught.sentence;
  const [cue] = taught.entry.cue;
  return {
    type: 'LEARNING_PHRASE_QNA',
    data: {
      description: 'Nghe rồi đáp lại',
      lumora_avatar: media.picture(taught.partner),
      intro_audio: media.voice('Listen and answer.'),
      messages: [tutorSays(cue, media.voice(cue)), tutorSays(`Hãy đáp: “${vi}”`)],
      sentence_en: en,
      sentence_hide: masked(en, taught.word),
      sentence_audio: media.voice(en),
    } satisfies PhraseQnaData,
    expected: [en],
  };
}

export function translate(taught: Taught, media: CourseMedia): Draft {
  const [en, vi] = taught.sentence;
  return {
    type: 'SPEAKING_PHRASE',
    data: {
      description: 'Nói câu này bằng tiếng Anh',
      sentence: `<b>${vi}</b>`,
      phrase: en,
      ipa: isInFull(taught) ? taught.entry.ipa : undefined,
      intro_audio: media.voice('Say this in English.'),
      audio: media.voice(en),
    } satisfies TranslatePhraseData,
  };
}
