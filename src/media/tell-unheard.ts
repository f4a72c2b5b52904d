import { showError } from '#/components/toasts/toast-facade';

/** The `onEnd` of a voice that the learner has pressed for. Tells them if it couldn't be played. */
export function tellUnheard(hasFailed: boolean) {
  if (hasFailed) showError({});
}
