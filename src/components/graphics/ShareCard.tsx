import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import type { PictureToShare } from '#/platform/sharing/share-picture';

import { offerPicture } from './offer-picture';

export interface ShareCardHandle {
  /** Makes a picture of the card, and offers to share it, as `offerPicture` does. */
  handleShare: (onShared?: () => void) => Promise<void>;
}

interface Props {
  ref?: Ref<ShareCardHandle>;
  picture: Omit<PictureToShare, 'view'>;
  /** The width and height of the card, in points. */
  size: number;
  background: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A square card that is rendered out of sight, to be shared as a picture. */
export function ShareCard({ ref, picture, size, background, style, children }: Props) {
  const view = useRef<View>(null);

  useImperativeHandle(ref, () => ({
    handleShare: (onShared) => offerPicture({ ...picture, view }, onShared),
  }));

  const square = { width: size, height: size };
  // Hides the card by moving it off the screen. If it were transparent instead, phones would capture an
  // empty picture.
  const place = { ...square, left: -2 * size };
  return (
    <View
      ref={view}
      collapsable={false}
      aria-hidden
      pointerEvents="none"
      style={[styles.card, place, style]}
    >
      <Image source={background} style={[styles.background, square]} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { position: 'absolute', top: 0, alignItems: 'center' },
  background: { position: 'absolute', top: 0, left: 0 },
});
