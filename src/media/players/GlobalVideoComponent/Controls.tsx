import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { VideoPlayButton, VideoButton, type VideoPlayButtonProps } from '../VideoButton';
import { TapArea } from './TapArea';

interface PillProps {
  label: string;
  style: object;
  children: ReactNode;
  onPress: () => void;
}

const Pill = ({ label, style, children, onPress }: PillProps) => (
  <Pressable label={label} hitSlop={10} style={[styles.pill, style]} onPress={onPress}>
    {children}
  </Pressable>
);

interface HalvesProps {
  label: string;
  onTap: () => void;
  onBack: () => void;
  onForward: () => void;
}

/**
 * Two areas over a video, one for each half, that take taps. A double tap jumps back on the left half, and
 * forward on the right one.
 */
export const TapHalves = ({ label, onTap, onBack, onForward }: HalvesProps) => (
  <View style={styles.halves}>
    <TapArea label={label} style={styles.fill} onTap={onTap} onDoubleTap={onBack} />
    <TapArea label={label} style={styles.fill} onTap={onTap} onDoubleTap={onForward} />
  </View>
);

interface PlayRowProps extends VideoPlayButtonProps {
  hasPlay?: boolean;
  hasJumps: boolean;
  onBack: () => void;
  onForward: () => void;
}

/** The play and jump buttons in the middle of a video. */
export const PlayRow = ({ hasPlay = true, hasJumps, onBack, onForward, ...play }: PlayRowProps) => (
  <View style={styles.middle}>
    {hasJumps && <VideoButton label="Lùi 5 giây" picture="back" onPress={onBack} />}
    {hasPlay && <VideoPlayButton {...play} />}
    {hasJumps && <VideoButton label="Tới 5 giây" picture="next" onPress={onForward} />}
  </View>
);

interface ControlsProps extends PlayRowProps {
  /** The current subtitle mode. If absent, the learner can't change it. */
  mode?: string;
  /** The current speed. If absent, the learner can't change it. */
  speed?: number;
  onHide: () => void;
  onChangeMode: () => void;
  onChangeSpeed: () => void;
}

/** All controls of a video, over its dimmed picture. */
export const Controls = ({
  mode,
  speed,
  onHide,
  onChangeMode,
  onChangeSpeed,
  ...row
}: ControlsProps) => (
  <View style={styles.dimmed}>
    <TapHalves {...row} label="Ẩn điều khiển" onTap={onHide} />
    <PlayRow {...row} />
    {mode !== undefined && (
      <Pill label={`Phụ đề ${mode}`} style={styles.mode} onPress={onChangeMode}>
        <Text size={12} weight="medium" style={styles.pillText}>
          {mode}
        </Text>
      </Pill>
    )}
    {speed !== undefined && (
      <Pill label={`Tốc độ ${speed}`} style={styles.speed} onPress={onChangeSpeed}>
        <Icon name="speed" size={ratioW(14)} color={CommonColors.white} />
        <Text size={12} weight="medium" style={styles.pillText}>
          x{speed.toFixed(2)}
        </Text>
      </Pill>
    )}
  </View>
);

interface HiddenControlsProps extends VideoPlayButtonProps {
  onShow: () => void;
  onBack: () => void;
}

/**
 * What remains while the controls are hidden: an area to tap and, if the video is paused, the play button.
 */
export const HiddenControls = ({ isPaused, onPress, onShow, onBack }: HiddenControlsProps) => (
  <View style={styles.middle}>
    <TapArea label="Hiện điều khiển" style={styles.centre} onTap={onShow} onDoubleTap={onBack} />
    {isPaused && <VideoPlayButton isPaused onPress={onPress} />}
  </View>
);

/** The distance of both pills from the bottom, which leaves room for the time line. */
const PILL_BOTTOM = ratioW(18.88);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dimmed: { ...StyleSheet.absoluteFill, backgroundColor: CommonColors.shadow2 },
  halves: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  middle: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(70),
    pointerEvents: 'box-none',
  },
  centre: { position: 'absolute', top: 0, bottom: 0, left: '25%', width: '50%' },
  pill: {
    position: 'absolute',
    bottom: PILL_BOTTOM,
    height: ratioW(26),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(4),
    borderWidth: 1,
    borderColor: CommonColors.white,
    borderRadius: ratioW(13),
  },
  mode: { left: ratioW(16), width: ratioW(50) },
  speed: { right: ratioW(16), width: ratioW(69) },
  pillText: { color: CommonColors.white },
});
