import { showError } from '#/components/toasts/toast-facade';
import { TOAST_LENGTH } from '#/constants/interface';
import { STRING_AUDIO_SHORT } from '#/constants/media';
import { isMicWithheld } from '#/platform/microphone/mic-permission';

import { noteTake } from './unheard';

const NOT_STARTED = 'Không bật được micro. Bạn kiểm tra micro rồi thử lại nhé.';
const NOT_KEPT = 'Không lưu được bản ghi âm. Bạn thử lại nhé.';
const NOT_FOUND = 'Không tìm thấy micro nào trên thiết bị của bạn.';
const WITHHELD = 'Trình duyệt chỉ cho dùng micro trên trang https.';

/**
 * How long `tellNotHeard` shows nothing after another message about the take, in milliseconds. The take ends
 * within this time, and its second message would replace the first.
 */
const TURN_ENDS = 1000;
let toldAt = -Infinity;

/** Shows the error and counts the lost take as unheard, so that callers don't have to. */
function tell(title: string) {
  toldAt = Date.now();
  noteTake(false);
  showError({ title, time: TOAST_LENGTH.LONG });
}

/** Tells the learner that there is no microphone, or that the browser only allows it on https pages. */
export const tellNoMicrophone = () => tell(isMicWithheld ? WITHHELD : NOT_FOUND);

export const tellLostRecording = () => tell(NOT_KEPT);

/**
 * Tells the learner that they stopped before any sound arrived. This happens easily with headsets, which
 * take a moment to start.
 */
export function tellTooShort() {
  toldAt = Date.now();
  showError({ title: STRING_AUDIO_SHORT });
}

/** Tells the learner that they weren't heard, unless another message has just said why. */
export function tellNotHeard() {
  if (Date.now() - toldAt < TURN_ENDS) return;
  showError({ title: 'Mình chưa nghe được, bạn thử lại nhé' });
}

/** Tells the learner that the microphone didn't start. `error` is what the system threw, if anything. */
export function tellMicFailure(error?: unknown) {
  if ((error as Error | undefined)?.name === 'NotFoundError') tellNoMicrophone();
  else tell(NOT_STARTED);
}
