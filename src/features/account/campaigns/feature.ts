import type { Feature } from '#/services/feature';

export const campaigns: Feature = { lastingPopups: () => import('./components/PopupUpdate') };
