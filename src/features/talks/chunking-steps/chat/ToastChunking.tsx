import { Popup } from '#/media/speak-panel/Popup';
import type { ResultType } from '#/media/speak-panel/result-kinds';

/** The verdict on an answer. The step decides how long it is shown. */
export const ToastChunking = ({ type }: { type?: ResultType }) => type && <Popup type={type} />;
