import { showError } from '#/components/toasts/toast-facade';

/**
 * An `onEnd` callback for a voice that the learner has started with a press. Tells them if it couldn't be
 * played.
 */
export function tellUnheard(hasFailed: boolean) {
  if (hasFailed) showError({});
}
