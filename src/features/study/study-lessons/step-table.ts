import type { ComponentType } from 'react';

import type { ScreenType } from '#/constants/study-step-codes';
import type { Load } from '#/hooks/loaded-component';
import type { Feature } from '#/services/feature';

import type { StepRules, StudyStepProps } from './step';

export type LoadPlayer = Load<StudyStepProps>;

type KnownRules = StepRules & { hidesHeader: boolean };

interface OfferedStep {
  load: LoadPlayer;
  rules: KnownRules;
  reportFeature?: string;
}

const NO_RULES: KnownRules = { needsVoice: false, hidesHeader: false };

const offered = new Map<string | undefined, OfferedStep>();

/** The shell tells which steps its features play: the lesson itself imports none of them. */
export function offerSteps(features: readonly Feature[]) {
  for (const { rules, load, reportFeature } of features.flatMap(({ steps }) => steps ?? [])) {
    for (const type of Object.keys(rules) as ScreenType[]) {
      const loadPlayer = async () => {
        const { default: all } = await load();
        // The server sends each type with the content that its player has named.
        return { default: all[type] as unknown as ComponentType<StudyStepProps> };
      };
      offered.set(type, {
        load: loadPlayer,
        rules: { ...NO_RULES, ...rules[type] },
        reportFeature,
      });
    }
  }
}

/** Nothing for a type that no feature plays. */
export const playerOf = (type?: string) => offered.get(type)?.load;

export const rulesOf = (type?: string) => offered.get(type)?.rules ?? NO_RULES;

/** Decides which problems the report sheet offers. */
export const reportFeatureOf = (type?: string) => offered.get(type)?.reportFeature ?? 'giao_tiep';
