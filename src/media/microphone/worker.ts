import { worker } from '#/store/requests';

export const micPermissionSaga = worker();
