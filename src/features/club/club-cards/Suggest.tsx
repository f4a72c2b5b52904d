/*
 * Picks the hints meant for the player's role from the word in play, and shows them as a row of
 * chips with the texts of the selected chip below. `Suggest` only reads the data, while the
 * selection is state of `HintRow`, which starts anew whenever its key changes. Missing or
 * unreadable hints give an empty row.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { ROLE } from '#/features/club/club-base/records';
import type { ClubLearnWord } from '#/features/club/club-game/records';
import type { Room } from '#/features/club/club-game/room';
import { useDraggedRow } from '#/platform/input/mouse-drag';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { IconLightClub } from './IconLightClub';
import { readHints, type Hint } from './read-hints';

/** Hints for the word in play, one at a time. */
export function Suggest({ role, cards }: Pick<Room, 'role' | 'cards'>) {
  // Without cards the place is 0 and the entry undefined, so `readHints` gets no JSON and the row
  // is empty.
  const place = cards?.current_learn_index ?? 0;
  const entry = cards?.data[place] as ClubLearnWord | undefined;
  // Everybody but the first player gets the second player's hints, guests included.
  const json = role === ROLE.owner1 ? entry?.owner_hint : entry?.user2_hint;
  // The key resets the row, so that each new word opens its first hint.
  return <HintRow key={`${place} ${json}`} hints={readHints(json, 'content') ?? []} />;
}

function HintRow({ hints }: { hints: Hint[] }) {
  const row = useRef<ScrollView>(null);
  const dragProps = useDraggedRow(row);
  // Undefined means that all hints are closed. The first index is 0, which is falsy, so the
  // selection has to be compared with undefined.
  const [selected, setSelected] = useState<number | undefined>(0);
  // Also undefined for a hint without a list of texts: its chip becomes active, but nothing opens
  // below.
  const texts = selected === undefined ? undefined : hints[selected]?.texts;
  return (
    <View style={styles.area}>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={styles.chips}
        {...dragProps}
      >
        {hints.map(({ title }, index) => (
          <ItemSuggest
            key={index}
            title={title}
            isActive={index === selected}
            onPress={() => setSelected(index === selected ? undefined : index)}
          />
        ))}
      </ScrollView>
      {texts && <ContentSuggest key={selected} texts={texts} />}
    </View>
  );
}

interface ItemProps {
  title: string;
  isActive: boolean;
  onPress: () => void;
}

function ItemSuggest({ title, isActive, onPress }: ItemProps) {
  const color = isActive ? CommonColors.B_W : CommonColors.orange4;
  return (
    <Pressable
      expanded={isActive}
      style={[styles.chip, isActive && styles.active]}
      onPress={onPress}
    >
      <IconLightClub strokeColor={color} />
      <Text size={14} weight="semibold" style={{ color }}>
        {title}
      </Text>
    </Pressable>
  );
}

/**
 * Splitting at underscores puts the bold pieces at odd places: "a _b_ c" gives "a ", "b" and " c",
 * with "b" at 1. An underscore without a partner makes the rest of the text bold. The parent's key
 * gives each hint its own scroll view, so that it opens at the top.
 */
const ContentSuggest = ({ texts }: { texts: string[] }) => (
  <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
    {texts.map((text, index) => (
      <Text key={index} size={14} style={styles.text}>
        {/* Text between two underscores is bold. */}
        {text.split('_').map((piece, at) => (
          <Text key={at} weight={at % 2 ? 'bold' : 'regular'}>
            {piece}
          </Text>
        ))}
      </Text>
    ))}
  </ScrollView>
);

/**
 * The row of chips neither grows nor shrinks, which leaves the remaining height to the texts.
 */
const styles = StyleSheet.create({
  area: { flex: 1, gap: ratioW(12) },
  row: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: ratioW(8), paddingHorizontal: ratioW(24) },
  chip: {
    height: ratioW(32),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(4),
    paddingLeft: ratioW(8),
    paddingRight: ratioW(12),
    borderRadius: ratioW(12),
    backgroundColor: '#FFF2E680',
  },
  active: { backgroundColor: CommonColors.gray3 },
  scroll: { flex: 1 },
  content: { gap: ratioW(6), paddingHorizontal: ratioW(24), paddingBottom: ratioW(12) },
  text: { lineHeight: ratioW(20), color: CommonColors.gray12 },
});
