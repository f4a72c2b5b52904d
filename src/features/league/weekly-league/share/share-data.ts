import type { ImageSourcePropType } from 'react-native';

import type { WIDGET_NAME } from '#/constants/tracking';
import type { Sharing } from '#/features/account/accounts/store/statistic';

type ShareKind = 'SHARE_RANK' | 'SHARE_EXP' | 'SHARE_TOP' | 'SHARE_UP_RANK';

/** The content of the share sheet, and of the poster that is shared. */
export interface ShareSheetData extends Sharing {
  /** The address of a picture, or a picture that is bundled with the app. */
  image?: string | ImageSourcePropType;
  type: (typeof WIDGET_NAME)[ShareKind];
}

export const sourceOf = (image: NonNullable<ShareSheetData['image']>): ImageSourcePropType =>
  typeof image === 'string' ? { uri: image } : image;
