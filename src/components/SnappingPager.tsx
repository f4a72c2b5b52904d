import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useSwipedCards } from '#/hooks/swiped-cards';
import { snappingPage } from '#/platform/input/snapping-row';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { TapSurface } from './Pressable';

export interface SnappingPagerHandle {
  snapTo: (place: number) => void;
}

const GAP = ratioW(12);

interface Props<Page> {
  ref?: Ref<SnappingPagerHandle>;
  pages: readonly Page[];
  renderPage: (page: Page, place: number) => ReactNode;
  /** The width of a page. The pages beside it peek in at the sides. */
  width: number;
  /**
   * Called with the position of the page in the middle when the pager has stopped moving. Not called for the
   * first page at mount.
   */
  onSettle?: (place: number) => void;
  dotStyle?: StyleProp<ViewStyle>;
  /** The style of the dots whose pages are not in the middle. */
  restingDotStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

/**
 * Pages that snap into the middle one at a time, with a dot for each. The learner swipes or drags them, or
 * presses a page that peeks in.
 */
export function SnappingPager<Page>({
  ref,
  pages,
  renderPage,
  width,
  onSettle,
  dotStyle,
  restingDotStyle,
  style,
}: Props<Page>) {
  const row = useRef<ScrollView>(null);
  const [place, setPlace] = useState(0);
  const step = width + GAP;

  const { rowProps } = useSwipedCards(row, {
    step,
    hearsAll: true,
    onPass: setPlace,
    onLand: (next) => onSettle?.(next),
  });
  const snapTo = (next: number) => row.current?.scrollTo({ x: next * step, animated: true });
  useImperativeHandle(ref, () => ({ snapTo }));

  return (
    <View style={style}>
      <ScrollView
        ref={row}
        horizontal
        disableIntervalMomentum
        bounces={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ gap: GAP, paddingHorizontal: (CommonSize.srcWidth - width) / 2 }}
        {...rowProps}
        style={[styles.row, rowProps.style]}
      >
        {pages.map((page, index) => (
          <TapSurface
            key={index}
            style={[{ width }, snappingPage]}
            // The `TapSurface` is never disabled, because that would also disable every control on the page.
            onPress={() => index !== place && snapTo(index)}
          >
            {renderPage(page, index)}
          </TapSurface>
        ))}
      </ScrollView>
      <View style={styles.dots} aria-hidden>
        {pages.map((_, index) => (
          <View key={index} style={[styles.dot, dotStyle, index !== place && restingDotStyle]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: ratioW(8), marginTop: ratioW(16) },
  dot: { width: 11, height: 11, borderRadius: 5.5, backgroundColor: CommonColors.jade_green },
});
