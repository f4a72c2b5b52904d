import type { ReactNode } from 'react';

/** What both recognisers offer their parent. */
export interface RecogniserHandle {
  /** The parent's stop, in place of the learner's. */
  handleStopCustom: () => void;
}

export interface DrawnMicProps {
  /** Draws the microphone. */
  customRender?: (operations: { stopRecording: () => void }) => ReactNode;
}

/** A recogniser draws nothing of its own. */
export const DrawnMic = ({
  customRender,
  stopRecording,
}: DrawnMicProps & { stopRecording: () => void }) => customRender?.({ stopRecording });
