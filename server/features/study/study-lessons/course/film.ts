import type { InteractiveVideo } from '../../../../../src/features/study/media-steps/video/film';
import type { CourseMedia } from '../../../../course/media-for';
import type { Lesson } from '../../../../course/topics';
import { filmTalks, type Shot } from './film-talks';
import type { Draft } from './types';

/**
 * The length of a shot, in milliseconds. `endOf` returns a slightly earlier time, so that the next shot
 * doesn't show if the app pauses late.
 */
const SHOT = 3500;

/**
 * The only step of a video lesson: a film in which the person in the lesson's picture talks to the learner.
 */
export function film({ english, picture }: Lesson, media: CourseMedia): Draft[] {
  const talk = filmTalks[english];
  if (!talk) return [];
  const { opening, closing } = talk;
  const shots = [
    opening,
    ...talk.questions.flatMap(({ ask, answers }) => [ask, ...answers.map(([, reply]) => reply)]),
    closing,
  ];
  const startOf = (shot: Shot) => shots.indexOf(shot) * SHOT;
  const endOf = (shot: Shot) => startOf(shot) + SHOT - 300;

  const questions = talk.questions.map(({ ask, meaning, answers }, at) => ({
    question_en: ask[1],
    question_vi: meaning,
    intro_start_timestamp: startOf(at ? ask : opening),
    intro_end_timestamp: endOf(ask),
    answers: answers.map(([[en, vi], reply]) => ({
      answer_en: en,
      answer_vi: vi,
      answer_start_timestamp: startOf(reply),
      answer_end_timestamp: endOf(reply),
    })),
    ...(at === talk.questions.length - 1 && {
      outro_start_timestamp: startOf(closing),
      outro_end_timestamp: endOf(closing),
    }),
  }));
  const filmed = shots.map(([thing, sentence, place = talk.place]) => ({ place, thing, sentence }));
  const video = media.smallTalk(english, picture, filmed, SHOT / 1000);
  return [{ type: 'INTERACTIVE_VIDEO', data: { video, questions } satisfies InteractiveVideo }];
}
