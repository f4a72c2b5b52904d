/*
 * Lays a dark layer over the video, with buttons to close and to report at the top and, if asked
 * for, a play button in the middle. The views that only arrange the buttons are `box-none`, so a
 * tap beside a button reaches the surface below, which brings up the controls. The parent decides
 * when the layer is visible, which may also be while the video is running.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

interface Props {
  /**
   * Whether to show the play button. False while a question pauses the video, and if the video can't be
   * played.
   */
  isPaused: boolean;
  onPlay: () => void;
  handleClose: () => void;
  handleReport: () => void;
}

/** The controls on top of the video. Touches between them reach the video. */
export const Background = ({ isPaused, onPlay, handleClose, handleReport }: Props) => (
  <View pointerEvents="box-none" style={styles.layer}>
    <View pointerEvents="box-none" style={styles.bar}>
      <Pressable label="Dừng học" hitSlop={hitSlop} onPress={handleClose}>
        <Icon name="x" size={ratioW(24)} color={CommonColors.white} />
      </Pressable>
      <Pressable label="Báo lỗi" hitSlop={hitSlop} onPress={handleReport}>
        <Icon name="flag" size={ratioW(24)} color={CommonColors.white} />
      </Pressable>
    </View>
    {isPaused && (
      <Pressable label="Phát video" style={styles.play} onPress={onPlay}>
        <Icon name="play" size={ratioW(28)} color={CommonColors.white} filled />
      </Pressable>
    )}
  </View>
);

/**
 * Half of this is the corner radius, which makes the button a circle: 50 wide with a radius of 25,
 * before scaling.
 */
const PLAY = ratioW(50);

/**
 * The bar is positioned absolutely so that it takes no part in the centring. Otherwise it would
 * push the play button out of the middle.
 */
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
  bar: {
    position: 'absolute',
    top: ratioW(12),
    left: ratioW(16),
    right: ratioW(16),
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  play: {
    width: PLAY,
    height: PLAY,
    borderRadius: PLAY / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
