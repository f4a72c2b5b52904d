import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import Svg, { ClipPath, Defs, Ellipse, G, Path, Rect } from 'react-native-svg';

import { ratioH } from '#/theme/scale';

import { useFlow, useLevel } from './use-level';

const WIDTH = 190;
const HEIGHT = 84;
/**
 * How far the mouth is open at the lowest and at the highest level, as a share of its height. Closed lips
 * stay visible, and an open mouth leaves room for the number above it.
 */
const CLOSED = 0.22;
const OPEN = 0.8;

const CAVITY = 'M 22 26 Q 95 2 168 26 Q 150 78 95 78 Q 40 78 22 26 Z';

/** A mouth that opens wider with more `progress`, and moves a little as if it were speaking. */
export function Mouth({ progress }: { progress: number }) {
  const level = useLevel(progress);
  const talk = useFlow(900);
  const opening = useAnimatedStyle(() => {
    const open = CLOSED + (OPEN - CLOSED) * level.value;
    const speaking = 0.06 * level.value * Math.sin(2 * Math.PI * talk.value);
    return { transform: [{ scaleY: open + speaking }] };
  });
  return (
    <Animated.View pointerEvents="none" style={[styles.mouth, opening]}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
        <Defs>
          <ClipPath id="mouth-cavity">
            <Path d={CAVITY} />
          </ClipPath>
        </Defs>
        <Path
          d="M 4 26 Q 52 -8 95 10 Q 138 -8 186 26 Q 160 84 95 84 Q 30 84 4 26 Z"
          fill="#E2545F"
        />
        <Path d={CAVITY} fill="#7A1F33" />
        <G clipPath="url(#mouth-cavity)">
          <Rect x={30} y={6} width={130} height={20} rx={8} fill="white" />
          <Ellipse cx={95} cy={78} rx={44} ry={24} fill="#FF8A94" />
        </G>
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  mouth: {
    position: 'absolute',
    bottom: ratioH(4),
    width: ratioH(WIDTH),
    height: ratioH(HEIGHT),
    alignSelf: 'center',
    transformOrigin: 'bottom',
  },
});
