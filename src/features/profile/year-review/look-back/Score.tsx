import { useEffect } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { withCommas } from '#/utils/numbers';

/** A text field, because animations can't change the content of a `Text`. */
const MovingText = Animated.createAnimatedComponent(TextInput);

const COUNTS_FOR = 3000;

interface Props {
  score?: number;
  /** A text directly after the number, such as "%". */
  subScore?: string;
  isRunAnimation: boolean;
}

/** A number that counts up from 0. */
export function Score({ score, subScore = '', isRunAnimation }: Props) {
  const count = useSharedValue(0);
  useEffect(() => {
    if (isRunAnimation && score) count.set(withTiming(score, { duration: COUNTS_FOR }));
  }, [count, isRunAnimation, score]);

  const shown = (value: number) => {
    'worklet';
    return score === undefined ? '' : withCommas(value) + subScore;
  };
  const props = useAnimatedProps(() => ({ text: shown(count.get()) }) as object);

  return (
    <View accessible role="img" aria-label={shown(score ?? 0)}>
      <MovingText
        aria-hidden
        editable={false}
        focusable={false}
        pointerEvents="none"
        allowFontScaling={false}
        underlineColorAndroid="transparent"
        defaultValue={shown(0)}
        animatedProps={props}
        style={styles.number}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  number: {
    ...Fonts.BeVietnamProBold,
    width: '100%',
    padding: 0,
    fontSize: ratioW(40),
    lineHeight: ratioW(56),
    color: CommonColors.red4,
    textAlign: 'center',
  },
});
