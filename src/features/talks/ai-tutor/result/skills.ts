import { scoreColor, type ScorePalette } from '#/components/score/score-band';
import { CommonColors } from '#/theme/colors';

import type { ConversationSummary } from './requests';

export interface Skill {
  label: string;
  value: string;
  color: string;
}

const LEVEL_COLOR = '#28A2E8';

const PALETTE: ScorePalette = {
  weak: CommonColors.red3,
  middle: CommonColors.orange,
  good: CommonColors.green,
  none: CommonColors.green,
};

/** Returns a skill to show, or `undefined` if the server hasn't judged it. */
export const skill = (label: string, value?: string, color = LEVEL_COLOR): Skill | undefined =>
  value ? { label, value, color } : undefined;

export const pronunciationSkill = (score?: number) =>
  skill(
    'PHÁT ÂM',
    score === undefined ? undefined : `${score}%`,
    scoreColor(Number(score), PALETTE),
  );

/** Prepares the judged skills for display. */
export const skillsOf = ({
  pronunciation,
  grammar,
  vocabulary,
}: ConversationSummary['skills_detail'] = {}) => ({
  score: pronunciation?.score,
  pronunciation: pronunciationSkill(pronunciation?.score),
  grammar: skill('NGỮ PHÁP', grammar?.level),
  vocabulary: skill('TỪ VỰNG', vocabulary?.level),
});
