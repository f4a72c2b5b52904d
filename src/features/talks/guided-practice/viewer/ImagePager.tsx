import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Gallery } from 'react-native-zoom-toolkit';

import { DRAG_AFTER } from '#/components/drag-after';
import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import type { ShownImages } from '../page';

/** How far a picture has to be pulled down to close it, in points. */
const CLOSING_PULL = 80;

/** The largest zoom factor. A double tap also zooms in this far. */
const MAX_SCALE = 3;

interface Props extends ShownImages {
  onClose: () => void;
}

/** Pictures to swipe through and to zoom into. Pulling one down closes them. */
export function ImagePager({ listImageShow, indexShow = 0, onClose }: Props) {
  const { width, height } = useWindowDimensions();
  const top = useNavPadding();
  // Not kept as state, because the pager loses its zoom when it renders again.
  const isZoomed = useSharedValue(false);
  const pulled = useSharedValue(0);

  const pull = Gesture.Pan()
    .withTestId('pull')
    .maxPointers(1)
    .onTouchesDown((_touch, gesture) => {
      if (isZoomed.get()) gesture.fail();
    })
    .activeOffsetY(DRAG_AFTER)
    .failOffsetX([-DRAG_AFTER, DRAG_AFTER])
    .onUpdate(({ translationY }) => pulled.set(Math.max(0, translationY)))
    .onEnd(() => {
      if (pulled.get() >= CLOSING_PULL) scheduleOnRN(onClose);
      else pulled.set(withTiming(0));
    });
  /**
   * Closes the pictures if the pager has taken the gesture instead of `pull`. That happens with quick
   * swipes, and in browsers.
   */
  const closeAfter = (isPull: boolean) => {
    if (isPull && !isZoomed.get()) onClose();
  };
  const followPull = useAnimatedStyle(() => ({ transform: [{ translateY: pulled.value }] }));

  return (
    <View style={styles.fill}>
      <GestureDetector gesture={pull}>
        <Animated.View style={[styles.fill, followPull]}>
          <Gallery
            data={[...listImageShow]}
            initialIndex={indexShow}
            maxScale={MAX_SCALE}
            renderItem={(uri) => (
              <Picture
                source={{ uri }}
                alt="Hình minh họa"
                contentFit="contain"
                style={{ width, height }}
              />
            )}
            onSwipe={(direction) => closeAfter(direction === 'down')}
            onPanEnd={({ translationX, translationY }) =>
              closeAfter(translationY >= Math.max(CLOSING_PULL, Math.abs(translationX)))
            }
            onZoomBegin={() => isZoomed.set(true)}
            onZoomEnd={() => isZoomed.set(false)}
          />
        </Animated.View>
      </GestureDetector>
      <View style={[styles.close, { top: top + ratioW(16) }]}>
        <HeaderIcon icon={CLOSE} label="Đóng" onPress={onClose} />
      </View>
    </View>
  );
}

const CLOSE = <Icon name="x" size={ratioW(23)} color={CommonColors.white} />;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  close: { position: 'absolute', right: ratioW(16) },
});
