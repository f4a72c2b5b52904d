import { showError } from '#/components/toasts/toast-facade';
import { TOAST_LENGTH } from '#/constants/interface';
import { STRING_AUDIO_SHORT } from '#/constants/media';
import { isMicWithheld } from '#/platform/microphone/mic-permission';

import { noteTake } from './unheard';

const NOT_STARTED = 'Không bật được micro. Bạn kiểm tra micro rồi thử lại nhé.';
const NOT_KEPT = 'Không lưu được bản ghi âm. Bạn thử lại nhé.';
const NOT_FOUND = 'Không tìm thấy micro nào trên thiết bị của bạn.';
const WITHHELD = 'Trình duyệt chỉ cho dùng micro trên trang https.';

/** Milliseconds in which the turn of a microphone that has failed comes to its end. */
const TURN_ENDS = 1000;
let failedAt = -Infinity;

/** The take is lost, whoever wanted it: here it counts as unheard, once. */
function tell(title: string) {
  failedAt = Date.now();
  noteTake(false);
  showError({ title, time: TOAST_LENGTH.LONG });
}

/** No permission would help. */
export const tellNoMicrophone = () => tell(isMicWithheld ? WITHHELD : NOT_FOUND);

export const tellLostRecording = () => tell(NOT_KEPT);

/** Stopped before there was any sound: headsets take their time. */
export const tellTooShort = () => showError({ title: STRING_AUDIO_SHORT });

/** No answer has come. Where the microphone is to blame, the learner has just been told so. */
export function tellNotHeard() {
  if (Date.now() - failedAt < TURN_ENDS) return;
  showError({ title: 'Mình chưa nghe được, bạn thử lại nhé' });
}

/** With what the system has thrown, if anything: a microphone may also just stay mute. */
export function tellMicFailure(error?: unknown) {
  if ((error as Error | undefined)?.name === 'NotFoundError') tellNoMicrophone();
  else tell(NOT_STARTED);
}
