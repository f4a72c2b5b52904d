import { TOAST_LENGTH, TOAST_TYPE } from '#/constants/interface';

import { toastRef } from '../overlay-refs';
import type { ToastOptions } from './GlobalToast';

/** What the toast says. A plain string is ignored, as if there were no message. */
type Message = Pick<ToastOptions, 'title' | 'type' | 'time'> | string | null;

function show(message: Message | undefined, usual: ToastOptions['type']) {
  const {
    title,
    type = usual,
    time = TOAST_LENGTH.SHORT,
  } = message && typeof message === 'object' ? message : {};
  toastRef.current?.onShow({ title, type, time });
}

export const showError = (message?: Message) => show(message, TOAST_TYPE.Error);
export const showSuccess = (message?: Message) => show(message, TOAST_TYPE.Success);
