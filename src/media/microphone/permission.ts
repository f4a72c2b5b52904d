import { use, useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';
import { useDispatch } from 'react-redux';

import { micPermissionRef } from '#/components/overlay-refs';
import { micPermission } from '#/platform/microphone/mic-permission';
import { monitoring } from '#/services/monitoring';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';

import { onAppNotActive } from './actions';
import { CountRecordButtons } from './count-record-buttons';
import { tellMicFailure, tellNoMicrophone } from './failure';
import { onCheckPermissionMic, onRequestPermissionMic } from './requests';
import { noteTake } from './unheard';

const INIT = 'mic_do_init_record';
const REQUEST = 'mic_do_request_record_permission';

const step = (flow: string, source: string) => ({
  service: 'mic',
  interaction_flow: flow,
  source,
});

/** Keeps the microphone permission in the store up to date. Mounted once. */
export function usePermissionService() {
  const dispatch = useDispatch();

  useEffect(() => {
    const check = () => void dispatch(onCheckPermissionMic());
    check();
    const stopWatching = micPermission.onChange(check);
    const states = AppState.addEventListener('change', (state) =>
      state === 'active' ? check() : void dispatch(onAppNotActive()),
    );
    return () => {
      stopWatching();
      states.remove();
    };
  }, [dispatch]);
}

function askForPermission(error: 'denied' | 'blocked') {
  micPermissionRef.current?.onAsk(() =>
    monitoring.addError(REQUEST, { error, ...step(REQUEST, 'api') }),
  );
}

/** The permission check of a record button. `onInitRecord` prepares the recorder for this button. */
export function useRequestPermission({ onInitRecord }: { onInitRecord: () => void }) {
  const count = use(CountRecordButtons);
  useEffect(() => {
    count(1);
    return () => count(-1);
  }, [count]);

  const dispatch = useDispatch();
  const status = useSelector((state) => state.micPermission.permissionStatusMic);
  const [request] = useRequest(onRequestPermissionMic);
  /**
   * Whether the recorder has been prepared since the status in the store last changed. A successful request
   * prepares it before the new status is in the store, so that status must not prepare it again.
   */
  const isReady = useRef(false);

  const follow = useEffectEvent(() => {
    monitoring.startAction(INIT, step(INIT, 'user_behaviour'));
    const isDue = status === 'granted' && !isReady.current;
    if (isDue) onInitRecord();
    isReady.current = isDue;
    monitoring.stopAction(INIT, step(INIT, 'api'));
  });
  useEffect(() => follow(), [status]);

  /**
   * Calls `record` at once if the microphone is allowed. If not, asks for it, and calls `record` when the
   * learner agrees to the system's question. After a detour to the settings, they have to press again. While
   * the permission's status is unknown, a press only reads it.
   */
  function handleCheckPermissionBeforeRecord(record: () => void) {
    monitoring.addAction(REQUEST, step(REQUEST, 'api'));
    if (status === null) dispatch(onCheckPermissionMic({ onFail: () => tellMicFailure() }));
    if (status === 'granted') record();
    if (status === 'blocked') askForPermission('blocked');
    // Asks again even if there was no microphone: one may have been plugged in since.
    if (status !== 'denied' && status !== 'unavailable') return;
    request({
      onSuccess() {
        onInitRecord();
        isReady.current = true;
        record();
      },
      onFail(answer) {
        if (!answer.status) tellMicFailure();
        else if (answer.status === 'unavailable') tellNoMicrophone();
        else {
          noteTake(false);
          askForPermission('denied');
        }
      },
    });
  }

  return { handleCheckPermissionBeforeRecord };
}
