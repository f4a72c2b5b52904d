import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import type { ClubLearnTopic } from '#/features/club/club-game/records';
import type { Room } from '#/features/club/club-game/room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { readHints } from './read-hints';

interface TopicHint {
  title?: string;
  questions?: string[];
}

/** What can be asked about the topic in play. */
export function ListHint({ cards }: Pick<Room, 'cards'>) {
  const entry = cards?.data[cards.current_learn_index] as ClubLearnTopic | undefined;
  const hints = readHints<TopicHint>(entry?.hints) ?? [];
  if (!hints.length) return null;
  return (
    <ScrollView contentContainerStyle={styles.list}>
      <Text size={16} weight="semibold" style={styles.heading}>
        Hãy dùng gợi ý bên dưới nếu cần nhé
      </Text>
      {hints.map(({ title, questions = [] }, index) => (
        <View key={index}>
          <Text size={14} weight="semibold">
            {title}
          </Text>
          {questions.map((question) => (
            <Text key={question} size={14}>
              {question}
            </Text>
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { gap: ratioW(12), paddingHorizontal: ratioW(32), paddingBottom: ratioW(50) },
  heading: { color: CommonColors.orange4 },
});
