import type { Feature } from '#/services/feature';
import { flagSlices } from '#/store/flags';

/** What belongs to the app itself and to no single feature. */
export const core: Feature = {
  slices: flagSlices,
  overlays: [],
};
