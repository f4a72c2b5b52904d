import type { IpaQuestionSet } from '../../../../src/features/sounds/pronunciation/course';
import type { Call } from '../../../core/call';
import { nextTurn } from '../../../core/turns';
import { mediaFor } from '../../../course/media-for';
import type { SoundCourseLesson } from './course';
import { hasSeenGuide } from './progress';
import { questionsOf, type SoundPart } from './questions';

/**
 * Returns the questions of a part. If a mission plays the part, `missionId` makes its results count for the
 * mission.
 */
export const questionSet = (
  call: Call,
  lesson: SoundCourseLesson,
  part: SoundPart,
  missionId?: number,
): IpaQuestionSet => ({
  turn_play: nextTurn(call.learner, missionId),
  questions: questionsOf(lesson, part, mediaFor(call), hasSeenGuide(call.learner, lesson)),
});
