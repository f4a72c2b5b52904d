import { call, put } from 'redux-saga/effects';

import { micPermission, type PermissionStatus } from '#/platform/microphone/mic-permission';
import { latest, worker, type RequestPayload } from '#/store/requests';

import {
  onCheckPermissionMic,
  onRequestPermissionMic,
  onUpdateStatusPermissionMic,
} from './actions';

const update = (permissionStatusMic: PermissionStatus) =>
  put(onUpdateStatusPermissionMic({ data: { permissionStatusMic } }));

/** Where the system gives no answer, the last one stands. */
function* ask(question: () => Promise<PermissionStatus>) {
  try {
    return (yield call(question)) as PermissionStatus;
  } catch {
    return undefined;
  }
}

function* checkMicPermissionSaga() {
  const status = yield* ask(micPermission.read);
  if (status) yield update(status);
}

function* requestPermissionMicSaga({ onSuccess, onFail }: RequestPayload = {}) {
  const status = yield* ask(micPermission.request);
  if (!status) return;
  if (status === 'granted') onSuccess?.(undefined);
  else onFail?.({ status });
  yield update(status);
}

export const micPermissionSaga = worker(
  latest(onCheckPermissionMic, checkMicPermissionSaga),
  latest(onRequestPermissionMic, requestPermissionMicSaga),
);
