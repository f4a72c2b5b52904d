import { showError } from '#/components/toasts/toast-facade';

/** For a take in which nobody was heard. It is no answer. */
export const sayNothingHeard = () => showError({ title: 'Bạn nói nhanh quá, thử lại nhé!' });
