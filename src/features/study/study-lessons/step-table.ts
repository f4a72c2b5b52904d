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

const NO_RULES: KnownRules = { hidesHeader: false };

const offered = new Map<string | undefined, OfferedStep>();

/**
 * Registers the steps that the features play. The app's shell calls this once, because the lesson itself
 * imports no steps.
 */
export function offerSteps(features: readonly Feature[]) {
  for (const { rules, load, reportFeature } of features.flatMap(({ steps }) => steps ?? [])) {
    for (const type of Object.keys(rules) as ScreenType[]) {
      const loadPlayer = async () => {
        const { default: all } = await load();
        // The cast is safe, because the server sends each type with the content that its player declares.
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

/** Returns the function that loads the player for a type. Undefined if no feature plays the type. */
export const playerOf = (type?: string) => offered.get(type)?.load;

export const rulesOf = (type?: string) => offered.get(type)?.rules ?? NO_RULES;

/** The name that tells the report sheet which problems to offer. */
export const reportFeatureOf = (type?: string) => offered.get(type)?.reportFeature ?? 'giao_tiep';
