import { showError } from '#/components/toasts/toast-facade';

/** Asks the learner to try again, because nothing was heard in their take. */
export const sayNothingHeard = () => showError({ title: 'Bạn nói nhanh quá, thử lại nhé!' });
