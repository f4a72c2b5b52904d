import { useEffectEvent, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { whenFontsSettle } from '#/platform/drawing/fonts';

import { measureRow, type Box } from './measure-row';

interface Props {
  /** All items of the bank, as they will be drawn. */
  children: readonly ReactNode[];
  justifyContent: ViewStyle['justifyContent'];
  onMeasure: (boxes: Box[], containerWidth: number) => void;
}

/** Renders the items invisibly to measure their sizes and rows. */
export function ComputeWordLayout({ children, justifyContent, onMeasure }: Props) {
  const row = useRef<View>(null);
  // The row's width. It is 0 while the screen isn't shown yet.
  const [width, setWidth] = useState(0);

  const measure = useEffectEvent(() => {
    if (!row.current) return;
    const { boxes, containerWidth } = measureRow(row.current);
    if (containerWidth > 0) onMeasure(boxes, containerWidth);
  });
  // We measure before anything is painted, so that the learner doesn't see the words jump into place.
  useLayoutEffect(() => whenFontsSettle(measure), [width]);

  return (
    <View
      ref={row}
      aria-hidden
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.row, { justifyContent }]}
    >
      {children.map((child, index) => (
        <View key={index} style={styles.item}>
          {child}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', opacity: 0 },
  item: { maxWidth: '100%' },
});
