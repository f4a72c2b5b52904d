import type { Ref } from 'react';

export interface ModalServeyHandle {
  /** Brings the sheet up. For a learner who is leaving, its link leads out as well. */
  collapse(leaving?: boolean): void;
  handleClose(): void;
}

export interface ModalServeyProps {
  ref?: Ref<ModalServeyHandle>;
  screenName?: string;
  feature?: string;
  popupName?: string;
  /** How the learner leaves. */
  handleCloseModal?: () => void;
  hideNext?: boolean;
  /** The sheet has gone, and the learner stays. */
  onStay?: () => void;
}

export const ModalServey = (_: ModalServeyProps) => null;
