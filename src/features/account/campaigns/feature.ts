import type { Feature } from '#/services/feature';

export const campaigns: Feature = { popups: () => import('./components/PopupUpdate') };
