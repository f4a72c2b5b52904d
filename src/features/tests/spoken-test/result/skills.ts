import { pronunciationSkill, skill, type Skill } from '#/features/talks/ai-tutor/result/skills';
import { CommonColors } from '#/theme/colors';

import type { TestSkills } from './requests';

/**
 * Response times up to `AT_ONCE` seconds are shown in green, those up to `SOON` in orange, and longer ones
 * in red.
 */
const AT_ONCE = 3;
const SOON = 6;

function reflectionColor(seconds: number) {
  if (seconds <= AT_ONCE) return CommonColors.green;
  return seconds <= SOON ? CommonColors.orange : CommonColors.red3;
}

const reflectionSkill = (seconds?: number) =>
  seconds === undefined ? undefined : skill('PHẢN XẠ', `${seconds}s`, reflectionColor(seconds));

/** The skills of the result, in rows. */
export const testSkillsOf = (skills: TestSkills): (Skill | undefined)[][] => [
  [
    skills.pronunciation?.is_show ? pronunciationSkill(skills.pronunciation.score) : undefined,
    reflectionSkill(skills.reflection?.score),
  ],
  [
    skill('NGỮ PHÁP', skills.grammar?.level),
    skill('TỪ VỰNG', skills.vocabulary?.level),
    skill('PHÁT TRIỂN Ý', skills.extend_idea?.level),
  ],
];
