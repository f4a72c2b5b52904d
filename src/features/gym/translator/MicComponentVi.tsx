import type { ComponentProps } from 'react';

import { OnboardMicComponent } from '#/media/mic-bars/OnboardMicComponent';

type Mic = ComponentProps<typeof OnboardMicComponent>;

interface Props extends Omit<Mic, 'isVi' | 'onWatingData'> {
  /**
   * Called with true when a recording is sent to be recognised, and with false when the recognition has
   * ended.
   */
  onWaitMic?: (isWaiting: boolean) => void;
}

/** A microphone that recognises Vietnamese, with a text above it that says what it is doing. */
export const MicComponentVi = ({ onWaitMic, ...mic }: Props) => (
  <OnboardMicComponent {...mic} isVi onWatingData={onWaitMic} />
);
