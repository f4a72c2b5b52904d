/*
 * Draws one plan as a card of fixed height, with its details and tasks in a scrolling area and a
 * start button below. `lookOf` gives the colour that the description and the button share. The
 * card holds no state: its parent says whether it is in the middle and handles the start.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { listInDraggedView } from '#/platform/input/mouse-drag';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { lookOf } from '../looks';
import type { LearningEnergyPlan } from '../records';
import { CARD_HEIGHT } from './CardCircle';

interface Props {
  plan: LearningEnergyPlan;
  /** Whether the card is in the middle. */
  isActive: boolean;
  /**
   * Can be called on a card at the side too, since `isActive` doesn't disable the button.
   */
  onStart: () => void;
}

export function PlanCard({ plan, isActive, onStart }: Props) {
  // A plan without tasks gets an empty list, so the card ends after the lead line.
  const { learning_mode, mode_description, quantity_title, time_description, tasks = [] } = plan;
  const { color } = lookOf(learning_mode);

  // The scrolling area takes the height that the button leaves, so a long list of tasks can't push
  // the button out of the card. `nestedScrollEnabled` lets it scroll on Android although the page
  // scrolls as well. `focusable` keeps the keyboard focus off the cards at the sides. The two
  // spaces before the time are written as a string because JSX would drop them at a line break.
  return (
    <View style={styles.card}>
      <ScrollView
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        style={[styles.scroll, listInDraggedView]}
        contentContainerStyle={styles.content}
      >
        <Text size={12} weight="bold" style={{ color }}>
          {mode_description}
        </Text>
        <Text size={32} weight="bold" style={styles.title}>
          {quantity_title}
          <Text size={14} weight="regular" style={styles.time}>
            {'  '}
            {time_description}
          </Text>
        </Text>
        <View style={styles.rule}>
          <View style={styles.dashes} />
        </View>
        <Text size={14} weight="medium" style={styles.lead}>
          Bạn sẽ
        </Text>
        {tasks.map(({ title, description }, index) => (
          <View key={index} style={styles.task}>
            <Text size={14} weight="bold" style={styles.taskTitle}>
              {title}
            </Text>
            <Text size={12} style={styles.time}>
              {description}
            </Text>
          </View>
        ))}
      </ScrollView>
      <Pressable
        focusable={isActive}
        style={[styles.button, { borderColor: color }]}
        onPress={onStart}
      >
        <Text size={16} weight="bold" style={{ color }}>
          Bắt đầu học
        </Text>
      </Pressable>
    </View>
  );
}

/**
 * The height is the carousel row's own, so a card fills it. The side margins leave a gap of twice
 * 6, scaled, between neighbouring cards.
 */
const styles = StyleSheet.create({
  card: {
    height: CARD_HEIGHT,
    marginHorizontal: ratioW(6),
    padding: ratioW(16),
    gap: ratioH(12),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  scroll: { flex: 1 },
  content: { gap: ratioH(8) },
  title: { color: CommonColors.text6 },
  time: { color: CommonColors.gray4 },
  // A dashed line. Phones can only dash a whole border, so this cuts off all but its top side.
  rule: { height: 1, overflow: 'hidden' },
  dashes: { height: 4, borderWidth: 1, borderStyle: 'dashed', borderColor: CommonColors.text5 },
  lead: { color: CommonColors.text6 },
  task: {
    padding: ratioW(12),
    gap: ratioH(4),
    borderWidth: 1,
    borderRadius: ratioW(12),
    borderColor: CommonColors.text4,
  },
  taskTitle: { color: CommonColors.black },
  button: {
    height: ratioW(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: ratioW(12),
  },
});
