import type { Ref } from 'react';

import type { HomePopup } from '#/features/study/store/topics';

export interface ModalTestHandle {
  handleShow: (popup: HomePopup) => void;
  handleClose: () => void;
}

/** Invites the learner to the test of a level. */
export function ModalTest(_props: { ref?: Ref<ModalTestHandle> }) {
  return null;
}
