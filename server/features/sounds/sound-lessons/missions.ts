import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import type { Level, Mission } from '../../../course/levels';
import { soundCourse } from './course';
import { questionSet } from './question-set';
import type { SoundPart } from './questions';

/** The part of a sound's lesson that each type of mission plays. The level says which sound it is. */
const MISSION_PARTS: Partial<Record<Mission['type'], SoundPart>> = {
  ipa_learn_pair: 'HOC_PHAT_AM',
  ipa_div_pair: 'CAP_TU',
  ipa_practice: 'LUYEN_TAP',
};

const lessonOf = ({ sound }: Level) => soundCourse.find((each) => each.sound === sound);

/**
 * Sets the learner's progress in the pronunciation course as if they had done all missions of these levels.
 */
export function finishSounds(learner: Learner, levels: readonly Level[]) {
  learner.sounds = {};
  for (const level of levels) {
    const lesson = lessonOf(level);
    const parts = level.missions.flatMap(({ type }) => MISSION_PARTS[type] ?? []);
    if (lesson) learner.sounds[lesson.id] = { parts, hasSeenGuide: true };
  }
}

export const isSoundMission = (type: Mission['type']) => type in MISSION_PARTS;

export function soundMission(call: Call, level: Level, { id, type }: Mission) {
  const lesson = lessonOf(level)!;
  return { course_ipa_id: lesson.id, ...questionSet(call, lesson, MISSION_PARTS[type]!, id) };
}
