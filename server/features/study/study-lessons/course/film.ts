import type { InteractiveVideo } from '../../../../../src/features/study/media-steps/video/film';
import type { Sentence } from '../../../../course/content/types';
import type { CourseMedia } from '../../../../course/media-for';
import type { Draft } from './types';

/** One of the course's scenes, and what is said before it. */
type Shot = [scene: string, sentence: string];

/** Milliseconds. Every shot rests before its end, so a pause that comes late cuts into no other. */
const SHOT = 3500;

const OPENING: Shot = ['morning', 'Good morning, everyone.'];
const CLOSING: Shot = ['See you later', 'Goodbye, see you later!'];

const QUESTIONS: { ask: Shot; meaning: string; answers: [said: Sentence, reply: Shot][] }[] = [
  {
    ask: ['weather', 'How is the weather?'],
    meaning: 'Thời tiết thế nào?',
    answers: [
      [
        ["It's sunny.", 'Trời nắng.'],
        ['football', "Let's play football."],
      ],
      [
        ["It's raining.", 'Trời đang mưa.'],
        ['umbrella', 'Take your umbrella.'],
      ],
    ],
  },
  {
    ask: ['busy', 'Are you busy now?'],
    meaning: 'Bây giờ bạn có bận không?',
    answers: [
      [
        ["No, I'm free.", 'Không, mình đang rảnh.'],
        ["I'm hungry", "I'm hungry. Let's eat!"],
      ],
      [
        ["Yes, I'm busy.", 'Có, mình đang bận.'],
        ['evening', 'See you this evening.'],
      ],
    ],
  },
];

const shots = [
  OPENING,
  ...QUESTIONS.flatMap(({ ask, answers }) => [ask, ...answers.map(([, reply]) => reply)]),
  CLOSING,
];

const startOf = (shot: Shot) => shots.indexOf(shot) * SHOT;
const endOf = (shot: Shot) => startOf(shot) + SHOT - 300;

/** The one film of all video lessons. */
export function film(media: CourseMedia): Draft {
  const questions = QUESTIONS.map(({ ask, meaning, answers }, at) => ({
    question_en: ask[1],
    question_vi: meaning,
    intro_start_timestamp: startOf(at ? ask : OPENING),
    intro_end_timestamp: endOf(ask),
    answers: answers.map(([[en, vi], reply]) => ({
      answer_en: en,
      answer_vi: vi,
      answer_start_timestamp: startOf(reply),
      answer_end_timestamp: endOf(reply),
    })),
    ...(at === QUESTIONS.length - 1 && {
      outro_start_timestamp: startOf(CLOSING),
      outro_end_timestamp: endOf(CLOSING),
    }),
  }));
  return {
    type: 'INTERACTIVE_VIDEO',
    data: { video: media.smallTalk(shots, SHOT / 1000), questions } satisfies InteractiveVideo,
  };
}
