import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { ROLE } from '#/features/club/club-base/records';
import type { ClubLearnWord } from '#/features/club/club-game/records';
import type { Room } from '#/features/club/club-game/room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { readHints } from './read-hints';

interface WordHint {
  title?: string;
  content?: string[];
}

/** Hints at the word in play, one at a time. */
export function Suggest({ role, cards }: Pick<Room, 'role' | 'cards'>) {
  const entry = cards?.data[cards.current_learn_index] as ClubLearnWord | undefined;
  const text = role === ROLE.owner1 ? entry?.owner_hint : entry?.user2_hint;
  // Another word begins with its first hint.
  return <HintRow key={entry?.id} hints={readHints<WordHint>(text) ?? []} />;
}

function HintRow({ hints }: { hints: WordHint[] }) {
  const [selected, setSelected] = useState<number | undefined>(0);
  const content = selected === undefined ? undefined : hints[selected]?.content;
  return (
    <View style={styles.area}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.row}>
        {hints.map(({ title }, index) => (
          <Pressable
            key={index}
            style={styles.chip}
            onPress={() => setSelected(index === selected ? undefined : index)}
          >
            <Icon name="idea" size={ratioW(20)} color={CommonColors.orange4} />
            <Text size={14} weight="semibold" style={styles.title}>
              {title}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
      <ScrollView>
        {Array.isArray(content) &&
          content.map((paragraph, index) => (
            <Text key={index} size={14}>
              {paragraph}
            </Text>
          ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, gap: ratioW(12) },
  row: { flexGrow: 0 },
  chip: { height: ratioW(32), flexDirection: 'row', alignItems: 'center', gap: ratioW(6) },
  title: { color: CommonColors.orange4 },
});
