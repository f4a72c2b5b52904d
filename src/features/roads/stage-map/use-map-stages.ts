import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';

import { showError } from '#/components/toasts/toast-facade';
import { updateWordsLevelInfo } from '#/features/account/way-in/actions';
import { getLevelAction } from '#/features/account/way-in/requests';
import { learnTabRoad, vocabularyOnlyRoad } from '#/features/course/learn-feed/roads';
import type { StageItem, StageListResponse } from '#/features/course/learn-feed/store/road';
import { GlobalVariable } from '#/services/global-variable';
import type { Failure } from '#/services/http/types';
import { useShallowEqualSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';

const tellFailure = ({ message }: Failure) => showError({ title: message });

/**
 * The stages of the vocabulary road: first those in the store, then those from the server. The stage that
 * the server names as the current one is selected.
 */
export function useMapStages(isOnlyTuVung: boolean) {
  const dispatch = useDispatch();
  const known = useShallowEqualSelector(
    (root) => root[isOnlyTuVung ? 'stageWords' : 'stage'].stages,
  );
  const [replied, setReplied] = useState<StageItem[]>([]);

  // The reply with the levels may change the learner's experiment group, and with it `isOnlyTuVung`. This
  // state keeps all requests of the map on the same road.
  const [{ actions }] = useState(() => (isOnlyTuVung ? vocabularyOnlyRoad : learnTabRoad));
  const branch = actions === vocabularyOnlyRoad.actions && { branch_type: 'TU_VUNG' as const };
  const [requestLevel] = useRequest(getLevelAction);
  const [requestStages] = useRequest(actions.getStageInfoAction);

  function take(reply: StageListResponse = {}) {
    const stageId = reply.current_stage_id ?? reply.data?.current_stage_id ?? 1;
    const stages = reply.stages ?? reply.data?.stages ?? [];
    const indexStage = stages.findIndex(({ id }) => id === stageId) + 1;
    dispatch(actions.updateSelectedStageId({ data: { stageId, indexStage } }));
    setReplied(stages);
  }

  const load = useEffectEvent(() =>
    requestLevel({
      data: { ...branch },
      // Keeps this request from storing the levels. They are stored below, once the stages have loaded. If
      // the learner leaves before that, the road stays as it was.
      isWanted: () => false,
      onSuccess: (levels = {}) =>
        requestStages({
          data: { device_id: GlobalVariable.deviceId, ...branch },
          onSuccess(reply) {
            dispatch(updateWordsLevelInfo(levels));
            take(reply);
          },
          onFail: tellFailure,
        }),
      onFail: tellFailure,
    }),
  );
  useEffect(() => load(), []);

  return replied.length ? replied : known;
}
