import type { ReactNode } from 'react';

/** What every record button understands. Its wrappers add to this and hand the rest on. */
export interface MicProps<Result = string> {
  /** No press is taken, and the button is pale. */
  isDisabled?: boolean;
  /** True when a recording begins, false when it has ended or could not begin. */
  onStatusRecordingChange?: (isRecording: boolean) => void;
  /** The address of the finished WAV file, or what a wrapper has made of it. */
  onRecordingComplete?: (result: Result) => void;
  /** The recording ends by itself after this many milliseconds. */
  timeAutoStop?: number;
  /** The button shows late, when the learner has had time to read. */
  isSleep?: boolean;
  /** Runs at every press, before the press takes effect. */
  onPressCustomMic?: () => void;
  /** A disc in place of the pill. */
  isCircle?: boolean;
  /** The disc's size in design units. */
  size?: number;
  /** The gradient, whatever the state. */
  colors?: readonly [string, string];
  /** The row spans the screen. */
  isFullWidth?: boolean;
  showRightComponent?: boolean;
  /** In place of the "Next" button. */
  renderRightComponent?: () => ReactNode;
  nextPress?: () => void;
}

export function MicComponent(_props: MicProps) {
  return null;
}
