import type { Ref } from 'react';

import { PopupExit, type PopupExitData, type PopupExitHandle } from '#/components/modals/PopupExit';

import { leaveTrail, resetToHome } from '../leaving';

interface Props {
  ref?: Ref<PopupExitHandle>;
  data?: PopupExitData;
  /** Runs once the learner is at home. */
  handleCloseCustom?: () => void;
}

/** Asks a learner who is leaving a study lesson, and takes them to the Learn home. */
export function ModalExit({ handleCloseCustom, ...props }: Props) {
  function wayOut() {
    if (!leaveTrail()) resetToHome();
    handleCloseCustom?.();
  }
  return <PopupExit {...props} wayOut={wayOut} />;
}
