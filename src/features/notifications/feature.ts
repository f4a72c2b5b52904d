import type { Feature } from '#/services/feature';

import { NotificationService } from './NotificationService';

export const notifications: Feature = {
  overlays: [NotificationService],
};
