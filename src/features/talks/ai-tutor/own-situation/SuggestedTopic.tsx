/*
 * Renders one suggested situation as a single pressable card, with a row of icon, title and
 * description for each element of the topic. The descriptions, joined with commas, also form the
 * card's label, so "a café" and "a waiter" give "a café, a waiter". A topic without elements gives
 * an empty card.
 */
import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { useLeaveOnce } from '#/hooks/leave-once';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { SuggestionTopic } from './requests';

interface Props {
  topic: SuggestionTopic;
  /**
   * Wrapped by a hook called inside the JSX, so the card can't be made conditional there without
   * breaking the order of hooks.
   */
  onPress: () => void;
}

/** A situation that other learners liked. Pressing it starts a talk. */
export const SuggestedTopic = ({ topic: { elements = [] }, onPress }: Props) => (
  <Pressable
    label={elements.map(({ description }) => description).join(', ')}
    style={styles.card}
    onPress={useLeaveOnce(onPress)}
  >
    {elements.map(({ title, description, icon }, index) => (
      <View key={index} style={styles.row}>
        <Picture source={{ uri: icon }} style={styles.icon} />
        <View style={styles.texts}>
          <Text size={12} style={styles.title}>
            {title}
          </Text>
          <Text size={14} weight="bold">
            {description}
          </Text>
        </View>
      </View>
    ))}
  </Pressable>
);

/**
 * Half of this is the radius, which makes the icon's frame a circle.
 */
const ICON = ratioW(32);

const styles = StyleSheet.create({
  card: {
    gap: ratioW(12),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  icon: {
    width: ICON,
    height: ICON,
    borderRadius: ICON / 2,
    backgroundColor: CommonColors.theme3,
  },
  texts: { flex: 1 },
  title: { color: CommonColors.text8 },
});
