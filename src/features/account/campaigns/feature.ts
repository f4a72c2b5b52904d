import type { Feature } from '#/services/feature';

import { PopupUpdate } from './components/PopupUpdate';

export const campaigns: Feature = { overlays: [PopupUpdate] };
