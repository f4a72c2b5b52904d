import { useEffectEvent, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { whenFontsSettle } from '#/platform/drawing/fonts';

import { measureRow, type Box } from './measure-row';

interface Props {
  /** Every item of the bank as it will be drawn. */
  children: readonly ReactNode[];
  justifyContent: ViewStyle['justifyContent'];
  onMeasure: (boxes: Box[], containerWidth: number) => void;
}

/** Lays the items out unseen, once, to learn their sizes and rows. */
export function ComputeWordLayout({ children, justifyContent, onMeasure }: Props) {
  const row = useRef<View>(null);
  // A screen that isn't shown yet has no width.
  const [width, setWidth] = useState(0);

  const measure = useEffectEvent(() => {
    if (!row.current) return;
    const { boxes, containerWidth } = measureRow(row.current);
    if (containerWidth > 0) onMeasure(boxes, containerWidth);
  });
  // Before anything is painted, so that nobody sees the words jump into place.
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
