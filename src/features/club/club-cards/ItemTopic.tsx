import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Text } from '#/components/Text';
import type { ClubLearnTopic } from '#/features/club/club-game/records';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { fittingSize } from './fitting-size';
import { NextTopic } from './NextTopic';

interface Props {
  topic: ClubLearnTopic;
  isInMiddle: boolean;
  /** Opens the choice of topics. Passed only for the player who chooses them (`owner1`). */
  onChooseTopics?: () => void;
  /**
   * Turns to the next topic. Passed only for the player who chooses the topics, and not for the last topic.
   */
  onNext?: () => void;
}

/** The width of the texts, in design units. */
const WIDTH = 261;
const LINE = { least: 14, most: 20, width: WIDTH, lines: 2 };
const MEANING = { least: 12, most: 16, width: WIDTH };

/** The card of a topic to talk about. */
export function ItemTopic({ topic, isInMiddle, onChooseTopics, onNext }: Props) {
  // The buttons stay mounted when the card leaves the middle, because removing one would break off a swipe
  // that began on it.
  const reach = useOutOfSight(!isInMiddle);
  return (
    <View {...reach} style={styles.card}>
      <View style={styles.head}>
        <Text size={12} weight="bold" numberOfLines={1} style={styles.topic}>
          {topic.topic?.toUpperCase()}
        </Text>
        {onChooseTopics && (
          <HeaderIcon
            icon={<Icon name="swap" size={ratioW(20)} color={CommonColors.orange4} />}
            label="Đổi chủ đề"
            onPress={onChooseTopics}
          />
        )}
      </View>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.texts}>
        <Text size={fittingSize(topic.topic_content, LINE)} weight="semibold">
          {topic.topic_content}
        </Text>
        <Text size={fittingSize(topic.meaning_vi, MEANING)} style={styles.meaning}>
          {topic.meaning_vi}
        </Text>
      </ScrollView>
      {onNext && (
        <View pointerEvents="box-none" style={styles.next}>
          <NextTopic onPress={onNext} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    padding: ratioW(12),
    paddingLeft: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 16px ${CommonColors.shadow}`,
  },
  head: { height: ratioW(20), flexDirection: 'row', alignItems: 'center' },
  topic: { flex: 1, color: CommonColors.orange4 },
  texts: { flexGrow: 1, maxWidth: ratioW(WIDTH), justifyContent: 'center', gap: ratioW(2) },
  next: { position: 'absolute', right: ratioW(6), top: 0, bottom: 0, justifyContent: 'center' },
  meaning: { color: CommonColors.gray12 },
});
