import type { Ref } from 'react';

export interface OwnLessonHandle {
  show: () => void;
}

/** Offers a lesson of the learner's own making, the first time. */
export function CreateOwnLessonModal(_props: { ref?: Ref<OwnLessonHandle> }) {
  return null;
}
