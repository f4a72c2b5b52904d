import { call, put } from 'redux-saga/effects';

import { micPermission, type PermissionStatus } from '#/platform/microphone/mic-permission';
import type { RequestPayload } from '#/store/answer';
import { request } from '#/store/request';

import { onUpdateStatusPermissionMic } from './actions';

const update = (permissionStatusMic: PermissionStatus) =>
  put(onUpdateStatusPermissionMic({ data: { permissionStatusMic } }));

/**
 * Asks the system about the permission. Returns undefined if the system fails to answer. The store then
 * keeps the last status, and `onFail` is called without a status.
 */
function* ask(question: () => Promise<PermissionStatus>) {
  try {
    return (yield call(question)) as PermissionStatus;
  } catch {
    return undefined;
  }
}

/** Updates the microphone permission in the store. */
export const onCheckPermissionMic = request<Pick<RequestPayload, 'onFail'> | undefined>(
  'CHECK_PERMISSION_MIC',
  {
    replaces: 'all',
    *run(payload) {
      const status = yield* ask(micPermission.read);
      if (status) yield update(status);
      else payload?.onFail?.({});
    },
  },
);

export const onRequestPermissionMic = request<RequestPayload>('REQUEST_PERMISSION_MIC', {
  replaces: 'all',
  *run({ onSuccess, onFail }) {
    const status = yield* ask(micPermission.request);
    if (!status) {
      onFail?.({});
      return;
    }
    if (status === 'granted') onSuccess?.(undefined);
    else onFail?.({ status });
    yield update(status);
  },
});
