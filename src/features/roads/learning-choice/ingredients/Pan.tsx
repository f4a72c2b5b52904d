import { useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import { measureOnScreen } from '#/platform/drawing/place-on-screen';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import { FLIGHT, SWING, type Choice } from './cooking';

/** The ingredient that flies into the pan after each question, whatever the answer was. */
const INGREDIENTS = [
  Pictures.ingredient_1,
  Pictures.ingredient_2,
  Pictures.ingredient_3,
  Pictures.ingredient_4,
];

/** The pan, with an ingredient for each answer so far. */
export const Pan = ({ choices }: { choices: Choice[] }) => (
  <View pointerEvents="none">
    <View style={styles.ingredients}>
      {choices.map(({ from }, index) => (
        <AnimatedIngredient key={index} picture={INGREDIENTS[index]} from={from} />
      ))}
    </View>
    <Image source={Pictures.img_pan} style={styles.pan} />
  </View>
);

interface IngredientProps {
  picture: (typeof INGREDIENTS)[number] | undefined;
  from: View | null;
}

/** An ingredient that appears where the learner pressed an option, and then flies into the pan. */
function AnimatedIngredient({ picture, from }: IngredientProps) {
  const slot = useRef<View>(null);
  const x = useSharedValue(0);
  const y = useSharedValue(0);

  const fly = () =>
    measureOnScreen(from, (start) =>
      measureOnScreen(slot.current, (end) => {
        x.set(start.px + start.width / 2 - end.px - end.width / 2);
        y.set(start.py + start.height / 2 - end.py - end.height / 2);
        for (const way of [x, y]) {
          way.set(withDelay(SWING, withTiming(0, { duration: FLIGHT })));
        }
      }),
    );
  const flying = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }],
  }));

  return (
    <View ref={slot} style={styles.slot} onLayout={fly}>
      <Animated.Image source={picture} style={[styles.ingredient, flying]} />
    </View>
  );
}

const SLOT = ratioW(68);

const styles = StyleSheet.create({
  ingredients: {
    flexDirection: 'row',
    alignSelf: 'center',
    width: 4 * SLOT,
    height: SLOT,
    marginBottom: -ratioW(36),
  },
  slot: { width: SLOT, height: SLOT },
  ingredient: { width: SLOT, height: SLOT },
  pan: { width: ratioW(375), height: ratioW(145) },
});
