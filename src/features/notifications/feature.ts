/*
 * Registers the state for tapped pushes, and the push service as an overlay.
 */
import type { Feature } from '#/services/feature';

import { NotificationService } from './NotificationService';
import { notiReducer } from './store/slice';

export const notifications: Feature = {
  slices: { noti: notiReducer },
  overlays: [NotificationService],
};
