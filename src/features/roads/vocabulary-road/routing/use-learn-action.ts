import { useStore } from 'react-redux';

import { popupNoAccountRef } from '#/components/overlay-refs';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { TYPE_REGISTER } from '#/constants/interface';
import { SCREEN_NAME } from '#/constants/route-names';
import { LEARN_TYPE, type LearnType } from '#/constants/server-codes';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import type { LevelInfo, LevelItem } from '#/features/account/way-in/levels';
import type { Road } from '#/features/course/learn-feed/roads';
import {
  actionCheckExternalMissionVideoLibraryLearnfeed,
  actionCheckExternalMissionVoiceoverLearnfeed,
  actionCheckExternalMissionWordLookupLearnfeed,
} from '#/features/course/learn-feed/store/hand-overs';
import { handleUpLeveledSkipp } from '#/features/feedback/ratings/finished-activities';
import { GlobalVariable } from '#/services/global-variable';
import { trackingScreen, trackPress } from '#/services/tracking';
import type { RootState } from '#/store/state';

import { attempt, startSituation } from './press';
import { nextMission, startMission } from './start-mission';
import { openScreen, sayTryAgain, useStep } from './use-step';

interface Home {
  road: Road;
  levelInfo: LevelInfo | LevelItem | null;
  /** The level's entry in the row of levels. Absent if the selected level isn't there. */
  levelItem?: LevelItem;
  /** Loads the levels again and selects the learner's current one. */
  reload: () => void;
}

/**
 * Returns the action that marks a mission as under way, if the learner does it on a screen outside the road.
 */
const outsideMission = (type: LearnType) => {
  switch (type) {
    case LEARN_TYPE.TRA_TU:
      return actionCheckExternalMissionWordLookupLearnfeed({
        data: { isExternalMissionWordLookupLearnfeed: true },
      });
    case LEARN_TYPE.XEM_VIDEO:
      return actionCheckExternalMissionVideoLibraryLearnfeed({
        data: { isExternalMissionVideoLibraryLearnfeed: true },
      });
    case LEARN_TYPE.LONG_TIENG:
      return actionCheckExternalMissionVoiceoverLearnfeed({
        data: { isExternalMissionVoiceoverLearnfeed: true },
      });
    default:
      return undefined;
  }
};

function inviteGuest({ level_view_id }: LevelItem) {
  if (level_view_id === 'LEVEL 3') popupNoAccountRef.current?.onShow();
  else handleShowPopupRegister(TYPE_REGISTER.REGISTER);
  trackingScreen(SCREEN_TRACKING.REGISTER_POPUP, SCREEN_TRACKING.ONBOARDING);
}

/** The handler of the card's main button, which opens the level's next mission. */
export function useLearnAction({ road, levelInfo, levelItem, reload }: Home) {
  const store = useStore<RootState>();
  const { takeStep, isBusy } = useStep(road);

  function handleOpenMission() {
    if (!levelInfo) return;
    trackPress(SCREEN_TRACKING.LEARN_FEED, 'hoc_tu_on_tu');
    if (levelInfo.level_view_id) handleUpLeveledSkipp(levelInfo.level_view_id);

    const mission = nextMission(levelInfo);
    const state = store.getState();
    const step = mission && startMission(mission, levelInfo, state[road.slice], state.user.profile);
    // The server may send missions that this version of the app doesn't know.
    if (!mission || !step) return sayTryAgain();
    takeStep(step, mission, (destination) => {
      const outside = outsideMission(mission.type_learn_symbol);
      if (outside) store.dispatch(outside);
      openScreen(destination, store.dispatch);
      if (destination.route === SCREEN_NAME.LEARN_IPA_SCREEN) reload();
    });
  }

  const handleLearn = () =>
    attempt(() => {
      startSituation(store.dispatch, store.getState()[road.slice].situation_id);
      if (levelItem?.is_lock_register && !GlobalVariable.accessToken) inviteGuest(levelItem);
      else handleOpenMission();
    });

  return { handleLearn, loadingDataCompleteStage: isBusy };
}
