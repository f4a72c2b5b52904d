import { MicComponent } from './MicComponent';
import { withCheckSpeakAfterRecord } from './with-check-speak';
import { withGetTextAnswer, withPracticeFlex } from './with-practice';
import { withCheckASRSpeakAfterRecord } from './with-speech-to-text';
import { withToastStatusRecording } from './with-status-toast';
import { withToast } from './with-toast';

/** Buttons that score how a text is pronounced. */
export const MicSpeak = withCheckSpeakAfterRecord(MicComponent);
export const MicSpeakWithStatusToast = withToastStatusRecording(MicSpeak);

/** Buttons that transcribe what the learner says. */
export const MicASR = withCheckASRSpeakAfterRecord(MicComponent);
export const MicASRWithStatusToast = withToastStatusRecording(MicASR);

/** Buttons that transcribe the learner's answer to the tutor. */
export const MicGetTextToast = withGetTextAnswer(MicComponent);
export const MicGetTextWithStatusToast = withToastStatusRecording(MicGetTextToast);

/** A button that sends a spoken turn to the tutor. */
export const MicPracticeFlex = withPracticeFlex(MicComponent);

/** A button that only reports the recording. Its parent sends it. */
export const MicToast = withToast(MicComponent);
