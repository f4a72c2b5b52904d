import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pressable } from '../Pressable';

interface Props {
  content?: string;
  /** The row's current position in the list, counted from 0. */
  index: number;
  /** The row's right position. */
  number: number;
  /** Called when a finger touches the row. The list can then let the row follow the finger. */
  drag?: () => void;
  /** Shows whether the row is in its right position. */
  isChecked?: boolean;
  disable?: boolean;
  /** Called with the height that the row needs for its text. */
  onHeight?: (height: number) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

export const ROW_HEIGHT = ratioW(72);
/** The space above and below a long text. */
const ROOM = ratioW(8);

/** The background colours of the first rows, from the top of the list. */
const SHADES = ['#FAFAFA', '#F5F5F5', '#EEEEEE', '#E0E0E0'];
/**
 * The position of the last row with one of the `SHADES`, counted from 0. Rows below it have another colour
 * until the result is shown.
 */
const LAST_SHADED = 4;

/** One row of a list that the learner puts in order, such as an `OrderList`. */
export function GlobalAnswerChoose({
  content,
  index,
  number,
  drag,
  isChecked = false,
  disable = false,
  onHeight,
  containerStyle,
}: Props) {
  const isRight = index === number;
  const isBeyond = !isChecked && index > LAST_SHADED;
  const shade = SHADES[Math.min(index, SHADES.length - 1)];
  return (
    <Pressable
      label={isChecked ? `${content}: ${isRight ? 'đúng' : 'sai'}` : undefined}
      activeOpacity={0.5}
      delayPressIn={0}
      disabled={disable}
      onPressIn={drag}
      style={[
        styles.row,
        { backgroundColor: isBeyond ? CommonColors.peri_pink : shade },
        containerStyle,
      ]}
    >
      <Text
        size={16}
        weight="semibold"
        onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height + 2 * ROOM)}
        style={[styles.text, isChecked && (isRight ? styles.right : styles.wrong)]}
      >
        {content}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    width: ratioW(375),
    height: ROW_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: ratioW(16),
  },
  text: { lineHeight: ratioW(20), color: '#263238' },
  right: { color: '#4CAF4F' },
  wrong: { color: '#FF3A30' },
});
