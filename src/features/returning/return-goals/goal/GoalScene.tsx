import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { Scene } from '#/components/graphics/Scene';
import { ratioH, ratioW } from '#/theme/scale';

const GROUND = '#D9ECFF';

/**
 * How far the drawing is moved down on a short screen, in points. Otherwise Quibo would jump into the
 * heading.
 */
const SUNK = Math.max(0, ratioW(446) - ratioH(446));

/** Quibo, who jumps each time `jumps` increases. */
export function GoalScene({ jumps }: { jumps: number }) {
  const [ended, setEnded] = useState(0);
  const isJumping = jumps > ended;

  return (
    <>
      <Scene ground={GROUND} source={AnimationRegistry.goal_picker} sunk={SUNK} />
      {/* The animation of the jump is loaded from the start, so that it begins without a gap. */}
      <View style={[StyleSheet.absoluteFill, !isJumping && styles.hidden]}>
        <Scene
          ground={GROUND}
          source={AnimationRegistry.goal_jump}
          sunk={SUNK}
          loop={false}
          autoPlay={isJumping}
          onFinish={() => setEnded(jumps)}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ hidden: { opacity: 0 } });
