/*
 * Shows the options of a sheet as rows to tick. OptionList picks one of three views: placeholders
 * while the options load, a message with a link to try again if there are none, and otherwise a
 * row for each option. It keeps no choice itself: the caller passes in what is chosen and learns
 * of a press through `onPress`. The views share List, which measures itself to decide whether it
 * scrolls.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Shimmer } from '#/components/loaders/Shimmer';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { SheetLink } from './SheetLink';

/** In a radio list the learner can tick one option, in a checkbox list several. */
type Kind = 'radio' | 'checkbox';

interface Props {
  kind: Kind;
  /**
   * If this is undefined or empty and nothing is loading, the error is shown.
   */
  options?: string[];
  isLoading: boolean;
  /**
   * May contain undefined, so a radio list can pass its single choice before there is one.
   */
  chosen: (string | undefined)[];
  onPress: (option: string) => void;
  onReload: () => void;
  /** Shown while there are no options to tick. */
  wayOut?: ReactNode;
}

/**
 * There are four rows. With a `wayOut` the first is dropped and the way out takes the room of a
 * row, so the least height is still four rows.
 */
const PLACEHOLDERS = [0, 1, 2, 3];

/** The options of a sheet. Shows placeholders while they load, and an error if they can't be loaded. */
export function OptionList({ kind, options, isLoading, chosen, onPress, onReload, wayOut }: Props) {
  // This has to come before the check of the options, which are undefined while they load and
  // would show the error.
  if (isLoading) {
    return (
      <List>
        <View accessible accessibilityRole="progressbar" accessibilityLabel="Đang tải">
          {PLACEHOLDERS.slice(wayOut ? 1 : 0).map((key) => (
            <View key={key} style={styles.row}>
              <Shimmer style={styles.placeholder} />
            </View>
          ))}
        </View>
        {wayOut && <View style={styles.lastRow}>{wayOut}</View>}
      </List>
    );
  }
  // Covers a failed request as well as an answer without options.
  if (!options?.length) {
    return (
      <List>
        <View style={styles.missing}>
          <Text accessibilityRole="alert" size={15} style={styles.notice}>
            Chúng mình chưa tải được các lựa chọn.
          </Text>
          <SheetLink text="Thử lại" onPress={onReload} />
          {wayOut}
        </View>
      </List>
    );
  }
  // A tick is found by its text, so two options with the same text are ticked together. The index
  // as key still keeps their rows apart.
  return (
    <List>
      {options.map((option, index) => (
        <Option
          key={index}
          kind={kind}
          text={option}
          isChosen={chosen.includes(option)}
          onPress={() => onPress(option)}
        />
      ))}
    </List>
  );
}

/**
 * A list that scrolls only if it is too long for its space. Otherwise a drag on the list moves the whole
 * sheet.
 */
function List({ children }: { children: ReactNode }) {
  // Both sizes start at 0, so the list doesn't scroll until it has been measured.
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);

  // Rounding ignores tiny differences: with a room of 200, a length of 200.4 doesn't scroll, but
  // 201 does. Thanks to `handled`, a tap on an option counts at once while the keyboard is open,
  // instead of just closing it.
  return (
    <ScrollView
      scrollEnabled={Math.round(length - room) > 0}
      keyboardShouldPersistTaps="handled"
      persistentScrollbar
      contentContainerStyle={styles.rows}
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
      onContentSizeChange={(_, height) => setLength(height)}
    >
      {children}
    </ScrollView>
  );
}

interface OptionProps {
  kind: Kind;
  text: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * `kind` is also the accessibility role, so a screen reader announces the row as a radio button or
 * a checkbox.
 */
const Option = ({ kind, text, isChosen, onPress }: OptionProps) => (
  <Pressable role={kind} checked={isChosen} activeOpacity={1} style={styles.row} onPress={onPress}>
    <View style={[styles.tick, kind === 'radio' && styles.round, isChosen && styles.ticked]}>
      {isChosen && (
        <Icon name="check" size={ratioW(16)} strokeWidth={3} color={CommonColors.white} />
      )}
    </View>
    <Text size={15} style={styles.option}>
      {text}
    </Text>
  </Pressable>
);

/**
 * Half of this is the radius in `round`, which turns the square into a circle for radio lists.
 */
const TICK = ratioW(24);
/**
 * The least height of a row. The error view takes four times this, as the placeholders do, so the
 * sheet hardly jumps when loading fails.
 */
const ROW = ratioW(44);

const styles = StyleSheet.create({
  rows: { flexGrow: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(14),
    minHeight: ROW,
    paddingVertical: ratioW(6),
    paddingHorizontal: ratioW(2),
  },
  lastRow: { justifyContent: 'center', minHeight: ROW },
  placeholder: { height: ratioW(25) },
  tick: {
    width: TICK,
    height: TICK,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: CommonColors.B_W,
    borderRadius: ratioW(6),
  },
  round: { borderRadius: TICK / 2 },
  ticked: { borderColor: CommonColors.jade_green, backgroundColor: CommonColors.jade_green },
  option: { flex: 1, lineHeight: ratioW(22), color: CommonColors.gray1 },
  missing: { flexGrow: 1, justifyContent: 'center', minHeight: ROW * PLACEHOLDERS.length },
  notice: { marginBottom: ratioW(8), color: CommonColors.gray5, textAlign: 'center' },
});
