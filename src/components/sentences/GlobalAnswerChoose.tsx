import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pressable } from '../Pressable';

interface Props {
  content?: string;
  /** Its present position in the list, from 0. */
  index: number;
  /** Its right position. */
  number: number;
  /** Lets the list take the row along with the finger. */
  drag?: () => void;
  /** Shows whether the row is in its place. */
  isChecked?: boolean;
  disable?: boolean;
  /** Tells how high the row has to be for its text. */
  onHeight?: (height: number) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

export const ROW_HEIGHT = ratioW(72);
/** Above a long text, and below it. */
const ROOM = ratioW(8);

/** From the top of the list. */
const SHADES = ['#FAFAFA', '#F5F5F5', '#EEEEEE', '#E0E0E0'];
/** Below this position the shades have ended. */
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
