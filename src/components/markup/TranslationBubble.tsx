import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type LayoutRectangle } from 'react-native';

import { measureOnScreen, type ScreenPlace } from '#/platform/drawing/place-on-screen';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { Icon } from '../graphics/Icon';
import { Spinner } from '../loaders/Spinner';
import { Text } from '../Text';

interface Props {
  /** The word's place inside the text area, which also contains the bubble. */
  word: LayoutRectangle;
  text: string;
  isLoading: boolean;
}

/** The smallest distance between the bubble and the right edge of the screen. */
const MARGIN = ratioW(24);
/** The bottom edge of a screen's header. The header would cover a bubble above this edge. */
const HEADER_END = CommonSize.paddingTopHeader + 52;

/**
 * Shows the translation above its word, or below the word if a header would cover the bubble. A bubble that
 * would extend past the right edge of the screen moves to the left.
 */
export function TranslationBubble({ word, text, isLoading }: Props) {
  const screen = useWindowDimensions();
  const corner = useRef<View>(null);
  const [area, setArea] = useState<ScreenPlace>();
  const [width, setWidth] = useState<number>();

  useLayoutEffect(() => measureOnScreen(corner.current, setArea), [word]);

  const maxWidth = screen.width - 2 * MARGIN;
  const overflow = (area?.px ?? 0) + word.x + (width ?? 0) + MARGIN - screen.width;
  const above = word.y - word.height - ratioW(6);
  const isCovered = area !== undefined && area.py + above < HEADER_END;
  const top = isCovered ? word.y + word.height : above;
  const left = word.x - Math.max(0, overflow);
  return (
    <View ref={corner} style={styles.corner}>
      {/* Gives the bubble's text a width in which it can wrap. The view around it has none. */}
      <View testID="translation-place" style={[styles.room, { top, left, width: maxWidth }]}>
        <View
          testID="translation"
          accessibilityLiveRegion="polite"
          style={[styles.bubble, width === undefined && styles.unplaced]}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        >
          <Icon name="translate" size={ratioW(20)} color={CommonColors.jade_green} />
          {isLoading ? (
            <Spinner size={ratioW(18)} color={CommonColors.jade_green} />
          ) : (
            <Text weight="bold" style={styles.text}>
              {text}
            </Text>
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 0, left: 0 },
  room: { position: 'absolute', alignItems: 'flex-start', pointerEvents: 'box-none' },
  unplaced: { opacity: 0 },
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(6),
    minWidth: ratioW(60),
    padding: ratioW(10),
    borderRadius: 16,
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 12px ${CommonColors.shadow5}`,
  },
  text: { fontSize: 16, lineHeight: ratioW(20), color: CommonColors.shadowText, flexShrink: 1 },
});
