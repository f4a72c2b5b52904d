import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { glide } from '#/platform/drawing/motion';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** A row of dots, one for each page. It shows which page is open. */
export const LineCircle = ({ length, indexFocus }: { length: number; indexFocus: number }) => (
  <View style={styles.row} aria-hidden>
    {Array.from({ length }, (_, index) => (
      <Circle key={index} isFocus={index === indexFocus} />
    ))}
  </View>
);

function Circle({ isFocus }: { isFocus: boolean }) {
  const [opacity] = useState(() => new Animated.Value(PALE));
  useEffect(() => glide(opacity, isFocus ? 1 : PALE, { duration: 500 }), [opacity, isFocus]);
  return <Animated.View style={[styles.dot, { opacity }]} />;
}

const PALE = 0.2;
const SIZE = ratioW(10);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  dot: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, backgroundColor: CommonColors.white },
});
