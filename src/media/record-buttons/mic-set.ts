import { MicComponent } from './MicComponent';
import { withCheckSpeakAfterRecord } from './with-check-speak';
import { withGetTextAnswer, withPracticeFlex } from './with-practice';
import { withCheckASRSpeakAfterRecord } from './with-speech-to-text';
import { withToastStatusRecording } from './with-status-toast';
import { withToast } from './with-toast';

/** Score how a text was said. */
export const MicSpeak = withCheckSpeakAfterRecord(MicComponent);
export const MicSpeakWithStatusToast = withToastStatusRecording(MicSpeak);

/** Turn what was said into words. */
export const MicASR = withCheckASRSpeakAfterRecord(MicComponent);
export const MicASRWithStatusToast = withToastStatusRecording(MicASR);

/** The same for an answer in the practice with the tutor. */
export const MicGetTextToast = withGetTextAnswer(MicComponent);
export const MicGetTextWithStatusToast = withToastStatusRecording(MicGetTextToast);

/** Sends a spoken turn to the tutor. */
export const MicPracticeFlex = withPracticeFlex(MicComponent);

/** Hands over the recording itself; whoever gets it sends it. */
export const MicToast = withToast(MicComponent);
