import { useImperativeHandle, type Ref } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Gradient } from '../graphics/Gradient';
import { Text } from '../Text';
import { useTimedContent } from './timed-content';

export interface GlobalFaceToastHandle {
  handleShow: (text: string, image?: ImageSourcePropType) => void;
  handleHide: () => void;
}

declare module '../overlay-refs' {
  interface OverlayHandles {
    faceToastRef: GlobalFaceToastHandle;
  }
}

interface Props {
  ref?: Ref<GlobalFaceToastHandle>;
  /** How long the toast stays, in milliseconds. */
  duration?: number;
  /** The toast's position. By default, it is near the bottom of its screen. */
  wrapStyle?: StyleProp<ViewStyle>;
}

/** A toast near the bottom of the screen: a face that says something kind. */
export function GlobalFaceToast({ ref, duration = 2000, wrapStyle }: Props) {
  const toast = useTimedContent<{ text: string; image?: ImageSourcePropType }>(duration);

  useImperativeHandle(ref, () => ({
    handleShow: (text, image) => toast.show({ text, image }),
    handleHide: toast.hide,
  }));

  if (!toast.content) return null;
  const { text, image } = toast.content;
  return (
    <View
      pointerEvents="none"
      accessibilityRole="alert"
      accessibilityLiveRegion="polite"
      style={[styles.place, wrapStyle]}
    >
      <View>
        <View style={styles.pointer} />
        <Gradient colors={['#FFD585', LOWER_COLOR]} angle={180} style={styles.bubble}>
          <Text weight="semibold" style={styles.text}>
            {text}
          </Text>
        </Gradient>
      </View>
      {image && <Image source={image} resizeMode="contain" style={styles.face} />}
    </View>
  );
}

const LOWER_COLOR = '#FFC480';
/**
 * The side length of the square behind the bubble. The square is turned by 45 degrees, so that its lower
 * corner points to the face.
 */
const POINTER = (ratioW(8) * 2) / Math.SQRT2;

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    bottom: ratioW(150),
    alignSelf: 'center',
    maxWidth: '90%',
    alignItems: 'center',
    gap: ratioW(16),
  },
  bubble: {
    paddingHorizontal: ratioW(24),
    paddingVertical: ratioW(16),
    borderRadius: 24,
  },
  pointer: {
    position: 'absolute',
    alignSelf: 'center',
    bottom: -POINTER / 2,
    width: POINTER,
    height: POINTER,
    transform: [{ rotate: '45deg' }],
    backgroundColor: LOWER_COLOR,
  },
  text: {
    fontSize: 14,
    textAlign: 'center',
    color: CommonColors.white,
    // White alone is hard to read on the light bubble.
    textShadowColor: 'rgba(150, 70, 0, 0.8)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
  face: { width: ratioW(64), height: ratioW(64) },
});
