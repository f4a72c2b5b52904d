import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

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
}

/** Hangs beside the control, inside a box that is exactly as large as it. */
export function TooltipBubble({ control, side, title }: Props) {
  const screen = useWindowDimensions();
  const [height, setHeight] = useState(0);
  const { px, py } = control;
  const shift =
    side === 'TOP' || side === 'BOTTOM'
      ? { translateX: shiftOntoScreen(px, control.width, WIDTH, screen.width) }
      : { translateY: shiftOntoScreen(py, control.height, height, screen.height) };

  return (
    <View style={[styles.group, GROUPS[side]]}>
      <View
        style={[styles.body, { transform: [shift] }]}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        <Text style={styles.title}>{title}</Text>
      </View>
      <View style={[styles.arrow, ARROWS[side]]} />
    </View>
  );
}

const WIDTH = ratioW(152);
/** Between the control and the tip of the arrow. */
const GAP = 10;
/** White at low opacity over the dim. */
const COLOR = '#FFFFFF1A';

/** The arrow always lies between the message and the control. */
const GROUPS: Record<PositionMessage, ViewStyle> = {
  TOP: { bottom: '100%', left: 0, right: 0, marginBottom: GAP, flexDirection: 'column' },
  BOTTOM: { top: '100%', left: 0, right: 0, marginTop: GAP, flexDirection: 'column-reverse' },
  LEFT: { right: '100%', top: 0, bottom: 0, marginRight: GAP, flexDirection: 'row' },
  RIGHT: { left: '100%', top: 0, bottom: 0, marginLeft: GAP, flexDirection: 'row-reverse' },
};

/** One border of a box without content is a triangle when the one across from it is missing. */
const ARROWS: Record<PositionMessage, ViewStyle> = {
  TOP: { borderTopColor: COLOR, borderBottomWidth: 0 },
  BOTTOM: { borderBottomColor: COLOR, borderTopWidth: 0 },
  LEFT: { borderLeftColor: COLOR, borderRightWidth: 0 },
  RIGHT: { borderRightColor: COLOR, borderLeftWidth: 0 },
};

const styles = StyleSheet.create({
  group: { position: 'absolute', alignItems: 'center' },
  body: {
    width: WIDTH,
    paddingHorizontal: ratioW(4),
    paddingVertical: ratioW(8),
    borderRadius: ratioW(16),
    backgroundColor: COLOR,
  },
  title: { fontSize: 13, textAlign: 'center', color: CommonColors.white },
  arrow: { width: 0, height: 0, borderWidth: 8, borderColor: CommonColors.transparent },
});
