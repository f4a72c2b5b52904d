import type { ComponentType } from 'react';

import type { Load } from '#/hooks/loaded-component';
import type { Feature } from '#/services/feature';

import type { StudyStepProps } from './step';

export type LoadPlayer = Load<StudyStepProps>;

const players = new Map<string | undefined, LoadPlayer>();

/** The shell tells which steps its features play: the lesson itself imports none of them. */
export function offerSteps(features: readonly Feature[]) {
  for (const family of features.flatMap(({ steps }) => steps ?? [])) {
    for (const type of family.types) {
      players.set(type, async () => {
        const { default: all } = await family.load();
        // The server sends each type with the content that its player has named.
        return { default: all[type] as unknown as ComponentType<StudyStepProps> };
      });
    }
  }
}

/** Nothing for a type that no feature plays. */
export const playerOf = (type?: string) => players.get(type);
