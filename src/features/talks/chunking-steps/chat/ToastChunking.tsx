import { Popup } from '#/media/speak-panel/Popup';
import type { ResultType } from '#/media/speak-panel/result-kinds';

/** Tells how an answer was, for as long as the step says so. */
export const ToastChunking = ({ type }: { type?: ResultType }) => type && <Popup type={type} />;
