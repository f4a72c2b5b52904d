import { useState } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import type { ScreenPlace } from '#/platform/drawing/place-on-screen';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Text } from '../Text';
import { shiftOntoScreen } from './bubble-shift';
import type { PositionMessage } from './params';

interface Props {
  control: ScreenPlace;
  side: PositionMessage;
  title: string;
  titleStyle?: TextStyle;
}

/**
 * A tooltip's message and arrow, beside the control that the tooltip explains. Their parent must be a box of
 * exactly the control's size.
 */
export function TooltipBubble({ control, side, title, titleStyle }: Props) {
  const screen = useWindowDimensions();
  const [size, setSize] = useState({ width: WIDTH, height: 0 });
  const { px, py } = control;
  const shift =
    side === 'TOP' || side === 'BOTTOM'
      ? { translateX: shiftOntoScreen(px, control.width, size.width, screen.width) }
      : { translateY: shiftOntoScreen(py, control.height, size.height, screen.height) };

  return (
    <View style={[styles.group, GROUPS[side]]}>
      <View
        // A text with line breaks may be wider, so that its lines fit.
        style={[styles.body, !title.includes('\n') && styles.narrow, { transform: [shift] }]}
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      >
        <Text style={[styles.title, titleStyle]}>{title}</Text>
      </View>
      <View style={[styles.arrow, ARROWS[side]]} />
    </View>
  );
}

const WIDTH = ratioW(152);
/** The space between the control and the tip of the arrow. */
const GAP = 10;
/** Almost transparent white. It stands out because the screen below is dimmed. */
const COLOR = '#FFFFFF1A';

/**
 * The position of the message on each side of the control. The arrow is always between the message and the
 * control.
 */
const GROUPS: Record<PositionMessage, ViewStyle> = {
  TOP: { bottom: '100%', left: 0, right: 0, marginBottom: GAP, flexDirection: 'column' },
  BOTTOM: { top: '100%', left: 0, right: 0, marginTop: GAP, flexDirection: 'column-reverse' },
  LEFT: { right: '100%', top: 0, bottom: 0, marginRight: GAP, flexDirection: 'row' },
  RIGHT: { left: '100%', top: 0, bottom: 0, marginLeft: GAP, flexDirection: 'row-reverse' },
};

/**
 * Each arrow is an empty box with one coloured border, which forms a triangle because the borders beside it
 * are transparent. The opposite border is left out, so that it takes up no space beyond the tip.
 */
const ARROWS: Record<PositionMessage, ViewStyle> = {
  TOP: { borderTopColor: COLOR, borderBottomWidth: 0 },
  BOTTOM: { borderBottomColor: COLOR, borderTopWidth: 0 },
  LEFT: { borderLeftColor: COLOR, borderRightWidth: 0 },
  RIGHT: { borderRightColor: COLOR, borderLeftWidth: 0 },
};

const styles = StyleSheet.create({
  group: { position: 'absolute', alignItems: 'center' },
  body: {
    minWidth: WIDTH,
    paddingHorizontal: ratioW(12),
    paddingVertical: ratioW(8),
    borderRadius: ratioW(16),
    backgroundColor: COLOR,
  },
  narrow: { width: WIDTH, paddingHorizontal: ratioW(4) },
  title: { fontSize: 13, textAlign: 'center', color: CommonColors.white },
  arrow: { width: 0, height: 0, borderWidth: 8, borderColor: CommonColors.transparent },
});
