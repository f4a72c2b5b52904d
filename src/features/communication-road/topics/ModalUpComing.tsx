import type { Ref } from 'react';

export interface UpComingHandle {
  handleUpdateVisible: (isVisible: boolean) => void;
}

/** Says that a situation is not ready yet. */
export function ModalUpComing(_props: { ref?: Ref<UpComingHandle> }) {
  return null;
}
