import { ScreenContent } from '#/components/ScreenContent';
import { LESSON_REALISTIC_LISTEN, STEP_LISTEN } from '#/constants/listening-codes';
import { loadAhead, useLoadedComponent, type Load } from '#/hooks/loaded-component';

import type { ListenStepType } from '../records';
import type { ListenStepPlayer, ListenStepProps } from '../step';

type Family = Partial<Record<ListenStepType, ListenStepPlayer>>;

const players = new Map<ListenStepType, Load<ListenStepProps>>();

function addFamily(types: object, load: () => Promise<{ default: Family }>) {
  for (const type of Object.values(types) as ListenStepType[]) {
    players.set(type, async () => {
      const { default: family } = await load();
      const player = family[type];
      if (!player) throw new Error(`No player for ${type}`);
      // The server sends each type with the content that its player expects.
      return { default: player as (step: ListenStepProps) => ReturnType<ListenStepPlayer> };
    });
  }
}

addFamily(STEP_LISTEN, () => import('../classic/steps'));
addFamily(LESSON_REALISTIC_LISTEN, () => import('../realistic/steps'));

/**
 * Loads the code for all steps of the lesson at its start, so that the learner doesn't wait for it between
 * steps.
 */
export function loadStepsAhead(steps: Pick<ListenStepProps, 'type_learn'>[]) {
  for (const type of new Set(steps.map(({ type_learn }) => type_learn))) {
    loadAhead(players.get(type)!);
  }
}

/** One step of a listening lesson, rendered by the player of its type. */
export function ListenStep(step: ListenStepProps) {
  const { Loaded, isFailed, retry } = useLoadedComponent(players.get(step.type_learn)!);
  if (Loaded) return <Loaded {...step} />;
  return (
    <ScreenContent isLoading={!isFailed} isFailed={isFailed} onReload={retry} hasWayOut={false} />
  );
}
