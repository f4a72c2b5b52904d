import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Text } from '#/components/Text';
import { ROLE } from '#/features/club/club-base/records';
import type { ClubLearnTopic } from '#/features/club/club-game/records';
import type { Room } from '#/features/club/club-game/room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props extends Pick<Room, 'role' | 'cards'> {
  onTurn: (place: number) => void;
  onChooseTopics: () => void;
}

/** The topics of a talk. The first player turns them, and everybody follows. */
export function ListTopic({ role, cards, onTurn, onChooseTopics }: Props) {
  const place = cards?.current_learn_index ?? 0;
  const { topic, topic_content, meaning_vi } = (cards?.data[place] ?? {}) as ClubLearnTopic;
  return (
    <View style={styles.card}>
      <Text size={12} weight="bold" style={styles.topic}>
        {topic?.toUpperCase()}
      </Text>
      <Text size={20} weight="semibold">
        {topic_content}
      </Text>
      <Text size={16}>{meaning_vi}</Text>
      {role === ROLE.owner1 && (
        <View style={styles.controls}>
          <HeaderIcon icon={<Icon name="list" />} label="Đổi chủ đề" onPress={onChooseTopics} />
          <HeaderIcon
            icon={<Icon name="right" />}
            label="Chủ đề sau"
            onPress={() => onTurn(place + 1)}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: ratioW(327),
    minHeight: ratioW(127),
    alignSelf: 'center',
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  topic: { color: CommonColors.orange4 },
  controls: { position: 'absolute', top: ratioW(12), right: ratioW(12), gap: ratioW(24) },
});
