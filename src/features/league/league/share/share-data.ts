import type { ImageSource } from 'expo-image';

import type { WIDGET_NAME } from '#/constants/tracking';
import type { Sharing } from '#/features/account/accounts/store/statistic';

type ShareKind = 'SHARE_RANK' | 'SHARE_EXP' | 'SHARE_TOP' | 'SHARE_UP_RANK';

/** What the share sheet shows, and the picture that goes out. */
export interface ShareSheetData extends Sharing {
  /** An address, or a packaged picture. */
  image?: string | number | ImageSource;
  type: (typeof WIDGET_NAME)[ShareKind];
}
