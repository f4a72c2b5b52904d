/*
 * Draws the signs that lie over a video: a badge that grows and fades after a tap, and a play icon
 * that stays. Each sign sits in a cover that fills its parent and ignores touches, so it never
 * takes a tap itself. The two confirmations read the same flag in opposite ways, so a caller can
 * render both and exactly one appears.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/**
 * The flag describes the moment before the tap: `true` means that the tap has paused the video, so
 * the pause badge is shown, and `false` that it has started it.
 */
interface Props {
  /** Whether the video was playing when the learner tapped it. */
  isPlay: boolean;
}

/** Confirms a tap that has paused the video. */
export const StateVideoPause = ({ isPlay }: Props) =>
  isPlay && (
    <View style={styles.cover}>
      <FadingBadge icon="pause" growth={1.5} />
    </View>
  );

/** Confirms a tap that has started the video, and names YouTube as its source. */
export const StateVideoPlay = ({ isPlay }: Props) =>
  !isPlay && (
    <View style={styles.cover}>
      <FadingBadge icon="play" growth={1.2} />
      <View style={styles.logo}>
        <View style={styles.sign}>
          <Icon filled name="play" size={ratioW(10)} color={CommonColors.white} />
        </View>
        <Text size={13} weight="bold" style={styles.name}>
          YouTube
        </Text>
      </View>
    </View>
  );

/** The play icon on a video that the learner has to start. */
export const PlaySign = () => (
  <View style={styles.cover}>
    <Badge icon="play" />
  </View>
);

/**
 * The steady badge, also used inside the fading one. Its radius of 35 is half its side of 70,
 * which makes it a circle.
 */
const Badge = ({ icon }: { icon: 'play' | 'pause' }) => (
  <View style={styles.badge}>
    <Icon filled name={icon} size={ratioW(34)} color={CommonColors.white} />
  </View>
);

/**
 * The animation runs once, when the badge is mounted. The opacity of 0 outside the keyframes
 * applies when it is over; without it, the badge would reappear after one second. A growth of 1.5
 * takes the badge from 70 to 105 scaled units.
 */
const FadingBadge = ({ icon, growth }: { icon: 'play' | 'pause'; growth: number }) => (
  <Animated.View
    style={{
      opacity: 0,
      animationName: {
        from: { opacity: 1, transform: [{ scale: 1 }] },
        to: { opacity: 0, transform: [{ scale: growth }] },
      },
      animationDuration: 1000,
    }}
  >
    <Badge icon={icon} />
  </Animated.View>
);

/**
 * The cover centres its content. The logo is positioned absolutely in the corner, so it doesn't
 * push the badge out of the centre.
 */
const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  badge: {
    width: ratioW(70),
    height: ratioW(70),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(35),
    backgroundColor: CommonColors.shadow2,
  },
  logo: {
    position: 'absolute',
    right: ratioW(10),
    bottom: ratioW(10),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: ratioW(85),
    height: ratioW(23),
  },
  sign: {
    width: ratioW(24),
    height: ratioW(17),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(4),
    backgroundColor: CommonColors.red3,
  },
  name: { color: CommonColors.white },
});
