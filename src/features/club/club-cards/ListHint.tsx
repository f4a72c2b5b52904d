import { Fragment, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { afterFolding, FOLD_MS, Folding, isUnfolded, type Fold } from '#/components/Folding';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type { ClubLearnTopic } from '#/features/club/club-game/records';
import type { Room } from '#/features/club/club-game/room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { readHints, type Hint } from './read-hints';

/** Questions that the players can ask about the topic in play. */
export function ListHint({ cards }: Pick<Room, 'cards'>) {
  const place = cards?.current_learn_index ?? 0;
  const entry = cards?.data[place] as ClubLearnTopic | undefined;
  const hints = readHints(entry?.hints, 'questions');
  const key = `${place} ${entry?.hints}`;
  const [shown, setShown] = useState<{ key?: string; hints: Hint[] }>({ hints: [] });
  // If the new hints can't be read, the previous topic's hints stay.
  if (hints && key !== shown.key) setShown({ key, hints });

  const points = shown.hints.filter(({ texts }) => texts);
  if (!points.length) return null;
  return (
    <ScrollView
      key={shown.key}
      showsVerticalScrollIndicator={false}
      style={styles.scroll}
      contentContainerStyle={styles.list}
    >
      <Text size={16} weight="semibold" style={styles.heading}>
        Hãy dùng gợi ý bên dưới nếu cần nhé
      </Text>
      {points.map((point, index) => (
        <Fragment key={index}>
          {index > 0 && <View style={styles.line} />}
          <ItemContent point={point} isFirst={index === 0} />
        </Fragment>
      ))}
    </ScrollView>
  );
}

/** A hint, which unfolds when it is pressed. */
function ItemContent({ point, isFirst }: { point: Hint; isFirst: boolean }) {
  const [fold, setFold] = useState<Fold>(isFirst ? 'open' : 'closed');
  const isOpen = isUnfolded(fold);
  return (
    <View>
      <Pressable
        expanded={isOpen}
        style={styles.head}
        onPress={() => setFold(isOpen ? 'closing' : 'opening')}
      >
        <Text size={14} weight="semibold" style={styles.title}>
          {point.title}
        </Text>
        <Animated.View style={[TURNING, { transform: [{ rotate: isOpen ? '0deg' : '180deg' }] }]}>
          <Icon name="up" size={ratioW(20)} color={CommonColors.gray11} />
        </Animated.View>
      </Pressable>
      <Folding fold={fold} onFolded={() => setFold(afterFolding)}>
        {fold !== 'closed' && (
          <View style={styles.questions}>
            {point.texts?.map((question, index) => (
              <Text key={index} size={14} style={styles.question}>
                {question}
              </Text>
            ))}
          </View>
        )}
      </Folding>
    </View>
  );
}

const TURNING = { transitionProperty: 'transform', transitionDuration: FOLD_MS } as const;

const styles = StyleSheet.create({
  scroll: { flex: 1 },
  list: { paddingHorizontal: ratioW(32), paddingBottom: ratioW(50) },
  heading: { marginBottom: ratioW(4), color: CommonColors.orange4 },
  line: { height: 1, backgroundColor: CommonColors.border },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: ratioW(12),
  },
  title: { maxWidth: '90%' },
  questions: { gap: ratioW(6), paddingBottom: ratioW(12) },
  question: { lineHeight: ratioW(20), color: CommonColors.gray12 },
});
