import { useEffect, useState } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedProps,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { Text } from '../Text';
import { scoreBand } from './score-band';

const AnimatedPath = Animated.createAnimatedComponent(Path);

/**
 * Where the ring starts and how far it goes, in degrees clockwise from the top. Most rings are open at the
 * bottom.
 */
const OPEN = { start: 230, sweep: 260 };
const CLOSED = { start: 0, sweep: 360 };

const FILL_MS = 800;

/** The width of a bold digit for a font size of 1. */
const DIGIT_WIDTH = 0.64;
/**
 * The greatest width of the number, as a share of the ring's inner width. A single digit gets the font size
 * of a two-digit number.
 */
const NUMBER_SHARE = 0.72;

function pointAt(degrees: number, center: number, radius: number) {
  const angle = (degrees * Math.PI) / 180;
  return `${center + radius * Math.sin(angle)} ${center - radius * Math.cos(angle)}`;
}

interface Props {
  /** The score, from 0 to 100. Absent if there is none. */
  fill?: number | null;
  /** In points, like `strokeWidth` and `padding`. */
  size: number;
  strokeWidth: number;
  /** How much smaller than `size` the ring is. */
  padding?: number;
  /** Shows a grey ring without a number, whatever the score. */
  isDisable?: boolean;
  /** Shows the number at once, not only when the ring has filled. */
  isAlwayShowScore?: boolean;
  /** The ring goes all the way round. */
  isClosed?: boolean;
  /** Shown after the number, for example a percent sign. */
  unit?: string;
  titleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A score as a ring that fills up, with the number in its middle. */
export function GlobalCircularProgress({
  fill,
  size,
  strokeWidth,
  padding,
  isDisable = false,
  isAlwayShowScore = false,
  isClosed = false,
  unit = '',
  titleStyle,
  containerStyle,
}: Props) {
  const score = Number.isFinite(fill) ? Number(fill) : undefined;
  const { color, track, shadow } = scoreBand(isDisable ? undefined : score);
  const rounded = Math.round(score ?? 0);

  const filled = useSharedValue(0);
  const [hasArrived, setArrived] = useState(false);

  useEffect(() => {
    const target = Math.min(Math.max(rounded / 100, 0), 1);
    const timing = { duration: FILL_MS, easing: Easing.out(Easing.cubic) };
    filled.value = withTiming(target, timing, (isWhole) => {
      if (isWhole) scheduleOnRN(setArrived, true);
    });
  }, [filled, rounded]);

  const center = size / 2;
  const radius = Math.max((size - (padding || 10) - strokeWidth) / 2, 0);
  const { start, sweep } = isClosed ? CLOSED : OPEN;
  const length = (radius * sweep * Math.PI) / 180;
  // Drawn as two arcs, because a single one can't go all the way round.
  const halfTo = (degrees: number) =>
    `A ${radius} ${radius} 0 0 1 ${pointAt(degrees, center, radius)}`;
  const arc = {
    d: `M ${pointAt(start, center, radius)} ${halfTo(start + sweep / 2)} ${halfTo(start + sweep)}`,
    fill: 'none',
    strokeWidth,
    strokeLinecap: 'round',
  } as const;

  const filledPart = useAnimatedProps(() => ({
    strokeDashoffset: length * (1 - filled.value),
    // An empty line would still show a dot, because its ends are round.
    strokeOpacity: filled.value > 0 ? 1 : 0,
  }));

  const number = (isDisable || score === undefined ? '--' : String(rounded)) + unit;
  const { fontSize = 0 } = StyleSheet.flatten([styles.number, titleStyle]);
  const room = (radius * 2 - strokeWidth) * NUMBER_SHARE;

  return (
    <View style={[styles.container, containerStyle]}>
      <View style={{ width: size, height: size }}>
        <Svg width={size} height={size}>
          <Path {...arc} stroke={track} />
          <AnimatedPath
            {...arc}
            stroke={color}
            strokeDasharray={[length, length * 2]}
            animatedProps={filledPart}
          />
        </Svg>
        {(hasArrived || isAlwayShowScore) && (
          <View style={styles.middle}>
            <Text
              numberOfLines={1}
              style={[
                styles.number,
                { color, textShadowColor: shadow },
                titleStyle,
                { fontSize: Math.min(fontSize, room / (Math.max(number.length, 2) * DIGIT_WIDTH)) },
              ]}
            >
              {number}
            </Text>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  number: {
    ...Fonts.BeVietnamProBold,
    fontSize: ratioW(64),
    color: CommonColors.green,
    textShadowOffset: { width: 0, height: 5 },
    textShadowRadius: 8,
  },
});
