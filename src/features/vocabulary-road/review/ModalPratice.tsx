import type { Ref } from 'react';

export interface PraticeHandle {
  onShow: () => void;
}

interface Props {
  ref?: Ref<PraticeHandle>;
  /** Runs when the popup has gone, once the learner has said that it is understood. */
  handleStop?: () => void;
}

/** Explains, once, why words come back. */
export function ModalPratice(_props: Props) {
  return null;
}
