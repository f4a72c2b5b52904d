import { micPermission, type PermissionStatus } from '#/platform/microphone/mic-permission';
import type { RequestPayload } from '#/store/answer';
import { request } from '#/store/request';
import { store } from '#/store/store';

import { onUpdateStatusPermissionMic } from './actions';

const update = (permissionStatusMic: PermissionStatus) =>
  store.dispatch(onUpdateStatusPermissionMic({ data: { permissionStatusMic } }));

/**
 * Asks the system about the permission. Returns undefined if the system fails to answer. The store then
 * keeps the last status, and `onFail` is called without a status.
 */
const ask = (question: () => Promise<PermissionStatus>) => question().catch(() => undefined);

/** Updates the microphone permission in the store. */
export const onCheckPermissionMic = request<Pick<RequestPayload, 'onFail'> | undefined>(
  'CHECK_PERMISSION_MIC',
  {
    replaces: 'all',
    async run({ onFail }) {
      const status = await ask(micPermission.read);
      return () => void (status ? update(status) : onFail?.({}));
    },
  },
);

export const onRequestPermissionMic = request<RequestPayload>('REQUEST_PERMISSION_MIC', {
  replaces: 'all',
  async run({ onSuccess, onFail }) {
    const status = await ask(micPermission.request);
    return () => {
      if (!status) return onFail?.({});
      if (status === 'granted') onSuccess?.(undefined);
      else onFail?.({ status });
      update(status);
    };
  },
});
