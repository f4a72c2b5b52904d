import type { ComponentProps } from 'react';

import { OnboardMicComponent } from '#/media/mic-bars/OnboardMicComponent';

type Mic = ComponentProps<typeof OnboardMicComponent>;

interface Props extends Omit<Mic, 'isVi' | 'onWatingData'> {
  /** The words of a recording are awaited. */
  onWaitMic?: (isWaiting: boolean) => void;
}

/** A microphone that understands Vietnamese, and says above itself what it does. */
export const MicComponentVi = ({ onWaitMic, ...mic }: Props) => (
  <OnboardMicComponent {...mic} isVi onWatingData={onWaitMic} />
);
