import { IPA_TYPE, type IpaType } from '../../../../src/constants/pronunciation-codes';
import type { IpaQuestion } from '../../../../src/features/sounds/pronunciation/course';
import type { LessonMedia } from '../../../course/lesson-media';
import { wordRecord, type SoundCourseLesson } from './course';
import { guideScenes } from './films';
import { soundWords } from './words';

/** A lesson's parts, in the order in which they are played. */
export const PARTS = [IPA_TYPE.HOC_PHAT_AM, IPA_TYPE.CAP_TU, IPA_TYPE.LUYEN_TAP] as const;
export type SoundPart = (typeof PARTS)[number];

export const partOf = (code: unknown) => PARTS.find((part) => part === code);

/**
 * Returns a question in which the learner says a word. In the practice part, `content` contains the word. In
 * the other parts, `word` does.
 */
function spoken(media: LessonMedia, word: string, type_learn: IpaType): IpaQuestion {
  const { ipa, sign, meaning } = wordRecord(word);
  const isPractice = type_learn === IPA_TYPE.LUYEN_TAP;
  return {
    type_learn,
    audio_path: media.voice(word),
    data: {
      [isPractice ? 'content' : 'word']: word,
      word_pronoun: ipa,
      meaning_vn: meaning,
      check_ipa: sign,
    },
  };
}

/**
 * Returns what the two words of a pair have in common, with a gap where they differ: "sh_p" for "sheep" and
 * "ship".
 */
function gapOf(word: string, other: string) {
  const [own, others] = [word, other].map((each) => soundWords[each]!.letters.map(([of]) => of));
  const same = own!.findIndex((letters, at) => letters !== others![at]);
  const start = own!.slice(0, same).join('');
  let end = 0;
  const room = Math.min(word.length, other.length) - start.length - 1;
  while (end < room && word.at(-1 - end) === other.at(-1 - end)) end += 1;
  return `${start}_${word.slice(word.length - end)}`;
}

const heard = (media: LessonMedia, word: string, other: string): IpaQuestion => ({
  type_learn: IPA_TYPE.KIEM_TRA,
  audio_path: media.voice(word),
  data: {
    content: gapOf(word, other),
    meaning_vn: 'Bạn nghe thấy từ nào?',
    answer_list: [word, other],
    correct_answer: word,
  },
});

const guide = (
  { name, sound, example, guide: words }: SoundCourseLesson,
  media: LessonMedia,
  has_seen_video_instruction: boolean,
) =>
  words.map((word, index): IpaQuestion => ({
    ...spoken(media, word, IPA_TYPE.HOC_PHAT_AM),
    video_path: media.mouth(word),
    has_seen_video_instruction,
    ...(index === 0 && {
      video_instruction_path: media.soundFilm(name, guideScenes(sound, example), 'wide'),
    }),
  }));

/**
 * The questions of the practice part. The learner hears the lesson's own sound in the first pair, and the
 * similar one in the second pair.
 */
function practice({ pairs, practice: words }: SoundCourseLesson, media: LessonMedia) {
  return pairs.flatMap(([own, other], index) => [
    index ? heard(media, other, own) : heard(media, own, other),
    spoken(media, words[index]!, IPA_TYPE.LUYEN_TAP),
  ]);
}

/**
 * Returns the questions of a part. Their ids contain the lesson and the part, which `saveSoundResult` reads
 * from them.
 */
export function questionsOf(
  lesson: SoundCourseLesson,
  part: SoundPart,
  media: LessonMedia,
  hasSeenGuide = false,
): IpaQuestion[] {
  const questions = {
    HOC_PHAT_AM: () => guide(lesson, media, hasSeenGuide),
    CAP_TU: () => lesson.pairs.flat().map((word) => spoken(media, word, IPA_TYPE.CAP_TU)),
    LUYEN_TAP: () => practice(lesson, media),
  }[part]();
  const first = lesson.id * 100 + PARTS.indexOf(part) * 10 + 1;
  return questions.map((question, index) => ({ course_ipa_detail_id: first + index, ...question }));
}
