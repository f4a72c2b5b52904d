import { useStore } from 'react-redux';

import type { LevelInfo, LevelMission } from '#/features/account/way-in/levels';
import { useAbTestingTuVung, type Road } from '#/features/course/learn-feed/roads';
import { handleUpLeveledSkipp } from '#/features/feedback/ratings/finished-activities';
import type { RootState } from '#/store/state';

import { attempt, startSituation } from './press';
import { relearnMission } from './relearn-mission';
import { openScreen, useStep } from './use-step';

/** The handler of the button "Học lại", which repeats a mission. */
export function useRelearnAction(road: Road, level: LevelInfo, mission: LevelMission) {
  const store = useStore<RootState>();
  const { isNewFollowTuVung } = useAbTestingTuVung();
  const { takeStep, isBusy } = useStep(road);

  const handleRelearn = () =>
    attempt(() => {
      const place = store.getState()[road.slice];
      if (level.level_view_id) handleUpLeveledSkipp(level.level_view_id);
      startSituation(store.dispatch, place.situation_id);

      // Outside the Learn tab, the road is always the vocabulary road.
      const branch_type = road.slice === 'stageWords' ? 'TU_VUNG' : place.branch_type;
      const step = relearnMission(mission, level, { ...place, branch_type, isNewFollowTuVung });
      if (!step) return;
      takeStep(step, mission, (destination) => openScreen(destination, store.dispatch));
    });

  return { handleRelearn, isBusy };
}
