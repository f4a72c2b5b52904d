import { showError } from '#/components/toasts/toast-facade';

/** Tells the learner that nothing was heard in their take. It doesn't count as an answer. */
export const sayNothingHeard = () => showError({ title: 'Bạn nói nhanh quá, thử lại nhé!' });
