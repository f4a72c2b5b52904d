import { showError } from '#/components/toasts/toast-facade';

/** The end of a voice that the learner has pressed for: they are told when it can't be played. */
export function tellUnheard(hasFailed: boolean) {
  if (hasFailed) showError({});
}
