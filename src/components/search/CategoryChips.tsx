/*
 * Shows the categories of a search as a row of chips that scrolls sideways, or shimmering
 * placeholders while they load. The parent owns the choice: a press only reports an id, and the
 * chip changes its look once that id comes back as `chosen`. The row itself keeps just the list of
 * categories that it currently draws.
 */
import { useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';

import { useDraggedRow } from '#/platform/input/mouse-drag';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { GradientText } from '../graphics/GradientText';
import { Shimmer } from '../loaders/Shimmer';
import { Pressable } from '../Pressable';
import { Text } from '../Text';

interface Props<Id> {
  categories: readonly { id: Id; name?: string }[];
  chosen?: Id;
  /** Called without an id when the learner presses the chosen category again. */
  onChoose: (id?: Id) => void;
  isLoading: boolean;
}

/** Enough placeholders to reach beyond the edge of the widest phone. */
const PLACEHOLDERS = Array.from({ length: 7 }, (_, index) => index);

/** A row with the categories of a search. One of them can be chosen. */
export function CategoryChips<Id extends string | number>({ isLoading, ...props }: Props<Id>) {
  // The placeholders replace `Chips`, which therefore unmounts. When loading ends, it starts
  // afresh from the list it is then given.
  if (isLoading) {
    return (
      <View style={[styles.bar, styles.row]}>
        {PLACEHOLDERS.map((index) => (
          <View key={index} style={styles.placeholder}>
            <Shimmer style={styles.shimmer} />
          </View>
        ))}
      </View>
    );
  }
  return <Chips {...props} />;
}

function Chips<Id extends string | number>({
  categories: latest,
  chosen,
  onChoose,
}: Omit<Props<Id>, 'isLoading'>) {
  const row = useRef<ScrollView>(null);
  const dragProps = useDraggedRow(row);
  // If a reply leaves out the chosen category, the previous categories stay. Otherwise the learner couldn't
  // undo the choice.
  const [categories, setCategories] = useState(latest);
  // With 3 chosen, a reply with only 1 and 2 gives false and the old row stays. With nothing
  // chosen, any reply is accepted.
  const hasChosen = chosen === undefined || latest.some(({ id }) => id === chosen);
  // Setting state while rendering makes React render again before it shows the outdated row. The
  // comparison by reference stops the repetition, because both are then the same array.
  if (hasChosen && latest !== categories) setCategories(latest);
  const press = (id: Id) => {
    onChoose(id === chosen ? undefined : id);
    // The row handles taps while the keyboard is open, so a press on a chip doesn't close it by
    // itself.
    Keyboard.dismiss();
  };

  return (
    <ScrollView
      ref={row}
      {...dragProps}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.bar}
      contentContainerStyle={styles.row}
    >
      {categories.map(({ id, name }) => {
        // A category without a name, or with an empty one, gets no chip, but it still counts when
        // the chosen id is looked up.
        if (!name) return null;
        const isActive = id === chosen;
        return (
          <Pressable
            key={id}
            selected={isActive}
            style={[styles.chip, isActive && styles.active]}
            onPress={() => press(id)}
          >
            {isActive ? (
              <GradientText colors={ACTIVE} size={12} style={styles.name}>
                {name}
              </GradientText>
            ) : (
              <Text size={12} style={styles.name}>
                {name}
              </Text>
            )}
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

/**
 * The styles below read this and `HEIGHT` as the module loads, so both must be declared before
 * them.
 */
const ACTIVE = ['#18C2A4', '#24DC9A'] as const;
/**
 * Shared by the bar, the chips and the placeholders, so the row keeps its height when loading
 * ends.
 */
const HEIGHT = ratioW(34);

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0, height: HEIGHT, marginVertical: ratioW(16) },
  row: { flexDirection: 'row', gap: ratioW(6), paddingHorizontal: ratioW(16), overflow: 'hidden' },
  placeholder: { width: ratioW(100), height: HEIGHT },
  shimmer: { borderRadius: ratioW(12) },
  chip: {
    height: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: ratioW(8),
    borderWidth: 1,
    borderRadius: ratioW(12),
    borderColor: 'rgba(0, 0, 0, 0.10)',
  },
  active: { borderColor: ACTIVE[0], backgroundColor: CommonColors.white },
  name: { color: '#616161' },
});
