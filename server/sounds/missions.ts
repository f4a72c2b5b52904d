import type { Call } from '../call';
import type { Level, Mission } from '../course/levels';
import { soundCourse } from './course';
import type { SoundPart } from './questions';
import { questionSet } from './question-set';

/** The part of its level's sound that a mission plays. */
const MISSION_PARTS: Partial<Record<Mission['type'], SoundPart>> = {
  ipa_learn_pair: 'HOC_PHAT_AM',
  ipa_div_pair: 'CAP_TU',
  ipa_practice: 'LUYEN_TAP',
};

export const isSoundMission = (type: Mission['type']) => type in MISSION_PARTS;

export function soundMission(call: Call, { sound }: Level, { id, type }: Mission) {
  const lesson = soundCourse.find((each) => each.sound === sound)!;
  return { course_ipa_id: lesson.id, ...questionSet(call, lesson, MISSION_PARTS[type]!, id) };
}
