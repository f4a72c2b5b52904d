import type { ImageSourcePropType } from 'react-native';

import type { WIDGET_NAME } from '#/constants/tracking';
import type { Sharing } from '#/features/account/accounts/store/statistic';

type ShareKind = 'SHARE_RANK' | 'SHARE_EXP' | 'SHARE_TOP' | 'SHARE_UP_RANK';

/** What the share sheet shows, and the picture that goes out. */
export interface ShareSheetData extends Sharing {
  /** An address, or a packaged picture. */
  image?: string | ImageSourcePropType;
  type: (typeof WIDGET_NAME)[ShareKind];
}

export const sourceOf = (image: NonNullable<ShareSheetData['image']>): ImageSourcePropType =>
  typeof image === 'string' ? { uri: image } : image;
