import { useDispatch } from 'react-redux';

import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import { requestSwapBranch } from '#/features/learn-feed/learning/actions';
import type { RoadType } from '#/features/learn-feed/store/road';
import { stageActions, updateBranchType } from '#/features/learn-feed/store/road-actions';
import { GlobalVariable } from '#/services/global-variable';
import { replace } from '#/services/navigation';
import { useRequest } from '#/store/use-request';

const openRoad = (road?: RoadType) =>
  replace(road === 'TU_VUNG' ? SCREEN_NAME.MAPS_SCREEN : SCREEN_NAME.STAGES_SCREEN);

/** Takes another road, and opens its own screen. */
export function useRoadSwap() {
  const dispatch = useDispatch();
  const [requestSwap, isAsking] = useRequest(requestSwapBranch);
  const [requestStages, isLoading] = useRequest(stageActions.getStageInfoAction);

  const swap = (branch_id?: number) =>
    requestSwap({
      data: { branch_id },
      onSuccess(reply) {
        const road = reply?.current_branch_type;
        if (road) dispatch(updateBranchType({ branch_type: road }));
        // Without its stages the road is open all the same: its screen asks for them again.
        const open = () => openRoad(road);
        requestStages({
          data: { device_id: GlobalVariable.deviceId },
          onSuccess: open,
          onFail: open,
          onReplaced: open,
        });
      },
      onFail: showFailure,
    });

  return { swap, isSwapping: isAsking || isLoading };
}
