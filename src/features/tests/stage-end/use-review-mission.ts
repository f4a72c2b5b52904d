import { useEffect, useEffectEvent, useState } from 'react';

import { LEARN_TYPE } from '#/constants/server-codes';
import type { LevelInfo } from '#/features/account/way-in/levels';
import { getInfoLevelAction } from '#/features/course/learn-feed/requests';
import { useRoadInFront } from '#/features/course/learn-feed/roads';
import { GlobalVariable } from '#/services/global-variable';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';

/** Loads the mission in which the learner reviews the stage that is selected on the current road. */
export function useReviewMission() {
  const { slice } = useRoadInFront();
  const { selectedLevelId, selectedStageId } = useSelector((state) => state[slice]);
  const [requestLevel, isLoading] = useRequest(getInfoLevelAction);
  const [level, setLevel] = useState<LevelInfo>();
  const [isFailed, setFailed] = useState(false);

  const load = () =>
    requestLevel({
      data: {
        level_id: selectedLevelId,
        stage_id: selectedStageId ?? undefined,
        device_id: GlobalVariable.deviceId,
      },
      onSuccess(info = {}) {
        setLevel(info);
        setFailed(false);
      },
      onFail: () => setFailed(true),
    });
  const loadFirst = useEffectEvent(load);
  useEffect(() => loadFirst(), []);

  return {
    mission: level?.mission?.find(({ type_learn_symbol }) =>
      type_learn_symbol.includes(LEARN_TYPE.DANH_GIA_CHANG),
    ),
    /** Whether the level has loaded. `mission` is undefined even then if the level has no review. */
    isKnown: !!level,
    isLoading,
    isFailed,
    load,
  };
}
