import type { IpaQuestionSet } from '../../../../src/features/sounds/pronunciation/course';
import type { Call } from '../../../core/call';
import { nextTurn } from '../../../core/turns';
import { mediaFor } from '../../../course/media-for';
import type { SoundCourseLesson } from './course';
import { hasSeenGuide } from './progress';
import { questionsOf, type SoundPart } from './questions';

/** Hands out a part, for the course or for a mission. */
export const questionSet = (
  call: Call,
  lesson: SoundCourseLesson,
  part: SoundPart,
  missionId?: number,
): IpaQuestionSet => ({
  turn_play: nextTurn(call.learner, missionId),
  questions: questionsOf(lesson, part, mediaFor(call), hasSeenGuide(call.learner, lesson)),
});
