import type { Feature } from '#/services/feature';
import { GlobalAudio } from '#/media/global-audio';
import { appSaga } from '#/store/app-requests/worker';
import { errorReportSaga } from '#/store/error-report';
import { flagSlices } from '#/store/flags';
import { worker } from '#/store/requests';

/** What belongs to the app itself and to no single feature. */
export const core: Feature = {
  slices: flagSlices,
  worker: worker(appSaga, errorReportSaga),
  overlays: [GlobalAudio],
};
