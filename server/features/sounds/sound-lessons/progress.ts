import type { IpaResultPayload } from '../../../../src/features/sounds/pronunciation/course';
import { countEnding } from '../../../core/endings';
import type { Learner } from '../../../core/learner';
import { advanceMission } from '../../../core/progress';
import { missionOfTurn } from '../../../core/turns';
import { soundCourse, type SoundCourseLesson } from './course';
import { PARTS, type SoundPart } from './questions';

declare module '../../../core/learner' {
  interface Learner {
    /** What the learner has done in the pronunciation course, by lesson id. */
    sounds?: Record<number, { parts: SoundPart[]; hasSeenGuide?: true }>;
  }
}

const stateOf = (learner: Learner, { id }: SoundCourseLesson) =>
  ((learner.sounds ??= {})[id] ??= { parts: [] });

export const isSoundPartDone = (learner: Learner, { id }: SoundCourseLesson, part: SoundPart) =>
  learner.sounds?.[id]?.parts.includes(part) ?? false;

export const hasSeenGuide = (learner: Learner, { id }: SoundCourseLesson) =>
  learner.sounds?.[id]?.hasSeenGuide ?? false;

/**
 * Whether a part is still locked. The first part is always open. Each of the others opens when the part
 * before it is done.
 */
export function isPartLocked(learner: Learner, lesson: SoundCourseLesson, part: SoundPart) {
  const before = PARTS[PARTS.indexOf(part) - 1];
  return before !== undefined && !isSoundPartDone(learner, lesson, before);
}

/**
 * Saves the result of a question. The result of a part's last question may come several times, because the
 * learner can improve it before going on.
 */
export function saveSoundResult(learner: Learner, result: Partial<IpaResultPayload>) {
  const detail = Number(result.course_ipa_detail_id);
  const lesson = soundCourse.find(({ id }) => id === Math.floor(detail / 100));
  const part = PARTS[Math.floor((detail % 100) / 10)];
  if (!lesson || !part) return;
  const state = stateOf(learner, lesson);
  if (part === 'HOC_PHAT_AM') state.hasSeenGuide = true;
  if (!result.is_last_question) return;

  const turn = Number(result.turn_play);
  const last = learner.lastRun?.turn === turn ? learner.lastRun : undefined;
  learner.lastRun = {
    turn,
    longestRun: Math.max(Number(result.consecutive_correct_answers) || 0, last?.longestRun ?? 0),
    isRelearn: last?.isRelearn ?? state.parts.includes(part),
  };
  state.parts = [...new Set([...state.parts, part])];
  if (part === PARTS.at(-1)) countEnding(learner, { course: 'sounds', id: lesson.id });
  const mission = missionOfTurn(learner, turn);
  if (mission) advanceMission(learner, mission);
}
