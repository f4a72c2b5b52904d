import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import type { RoadType } from '#/features/account/way-in/levels';
import { requestSwapBranch, stageRequests } from '#/features/course/learn-feed/requests';
import { useLeaveOnce } from '#/hooks/leave-once';
import { GlobalVariable } from '#/services/global-variable';
import { replace } from '#/services/navigation';
import { useRequest } from '#/store/use-request';

/** Switches the learner to another road, and opens its screen. */
export function useRoadSwap() {
  const [requestSwap, isAsking] = useRequest(requestSwapBranch);
  const [requestStages, isLoading] = useRequest(stageRequests.getStageInfoAction);
  const openRoad = useLeaveOnce((road?: RoadType) =>
    replace(road === 'TU_VUNG' ? SCREEN_NAME.MAPS_SCREEN : SCREEN_NAME.STAGES_SCREEN),
  );

  const swap = (branch_id?: number) =>
    requestSwap({
      data: { branch_id },
      onSuccess(reply) {
        // Opens the road even if its stages fail to load, because its screen requests them again.
        const open = () => openRoad(reply?.current_branch_type);
        const data = { device_id: GlobalVariable.deviceId };
        requestStages({ data, onSuccess: open, onFail: open });
      },
      onFail: showFailure,
    });

  return { swap, isSwapping: isAsking || isLoading };
}
