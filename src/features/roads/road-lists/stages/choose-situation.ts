import { useDispatch, useStore } from 'react-redux';

import { SCREEN_NAME } from '#/constants/route-names';
import { updateSearchStatus } from '#/features/course/learn-feed/store/hand-overs';
import type { SituationItem, StageItem } from '#/features/course/learn-feed/store/road';
import { stageActions, updateObserveData } from '#/features/course/learn-feed/store/road-actions';
import { GlobalVariable } from '#/services/global-variable';
import { navigate } from '#/services/navigation';
import type { RootState } from '#/store/state';
import { randomNewId } from '#/utils/timing';

/** Returns a function that opens the Learn tab at a situation. */
export function useSituationChoice() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();

  return (stage: StageItem, situation?: SituationItem) => {
    if (!situation) return;
    const { stages, branch_type } = store.getState().stage;
    const indexStage = stages.findIndex(({ id }) => id === stage.id) + 1;
    dispatch(stageActions.updateSelectedStageId({ data: { stageId: stage.id, indexStage } }));
    dispatch(
      updateObserveData({
        data: {
          situation_id: situation.id,
          stage_id: stage.id,
          device_id: GlobalVariable.deviceId,
        },
      }),
    );
    // Makes the communication road scroll to this situation, as if it had been picked in the search.
    if (branch_type === 'GIAO_TIEP') {
      dispatch(updateSearchStatus({ data: { idSearch: randomNewId(situation.id) } }));
    }
    navigate(SCREEN_NAME.HOME_SCREEN);
  };
}
