import type { Sentence } from '../../../../course/content/types';
import type { CourseMedia } from '../../../../course/media-for';
import { isInFull, type Taught, type TaughtInFull } from './taught';
import type { Line, PracticeData, Talk, TalkQuestion } from './types';

export type Voices = Pick<CourseMedia, 'voice'>;

const PRAISE: Sentence[] = [
  ['Well done!', 'Giỏi lắm!'],
  ["That's right!", 'Đúng rồi!'],
  ['Perfect!', 'Tuyệt vời!'],
];

const lineOf = ([en, vi]: Sentence, media: Voices): Line => ({
  en,
  vi,
  audio: media.voice(en),
});

function question(taught: Taught, place: number, media: Voices): TalkQuestion {
  const say = (...sentences: Sentence[]) => sentences.map((each) => lineOf(each, media));
  const { sentence } = taught;
  const entry = isInFull(taught) ? taught.entry : undefined;
  const task = {
    en: `Say this in English: “${sentence[1]}”`,
    vi: `Hãy nói bằng tiếng Anh: “${sentence[1]}”`,
    audio: media.voice('Say this in English.'),
    isTask: true,
  } as const;
  return {
    ask: entry ? [...say(entry.cue), task] : [task],
    answers: entry?.isAlike ? [sentence[0], entry.variant[0]] : [sentence[0]],
    right: say(PRAISE[place % PRAISE.length]!),
    wrong: say(['Not quite. Say it after me.', 'Chưa đúng rồi. Bạn nói theo mình nhé.'], sentence),
    silent: say(
      ["I didn't hear you. Say it after me.", 'Mình chưa nghe rõ. Bạn nói theo mình nhé.'],
      sentence,
    ),
  };
}

/** A talk in which the learner is asked to say the given sentences one after another. */
export const talkAbout = (introduction: string, all: Taught[], media: Voices): Talk => ({
  introduction: { text: introduction, audio: media.voice("Let's talk!") },
  questions: all.map((taught, place) => question(taught, place, media)),
  moveOn: [lineOf(['Good try! It takes practice.', 'Cố gắng tốt lắm! Luyện thêm là được.'], media)],
  closing: [lineOf(["That's all for now. See you soon!", 'Đến đây thôi. Hẹn gặp lại nhé!'], media)],
});

export const keyWordPractice = (
  { word, entry }: TaughtInFull,
  media: CourseMedia,
): PracticeData => ({
  word,
  ipa: entry.word[1],
  meaning_vi: entry.word[3],
  audio: media.voice(word),
  video: media.closeUp(word),
  thumbnail: media.scene(entry.scene),
});
