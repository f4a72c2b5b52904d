import { worker } from '#/store/requests';

/** What becomes of a recording. */
export const speechSaga = worker();
