import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { PracticeTopic } from '../requests';

interface Props {
  topic: PracticeTopic;
  disabled?: boolean;
  onPress: () => void;
}

/** A list's row for a topic that can be reviewed. */
export function ItemPractice({ topic, disabled, onPress }: Props) {
  const { title, topic_name, topic_thumbnail, is_done } = topic;
  return (
    <Pressable
      label={[title, topic_name, is_done && 'đã ôn'].filter(Boolean).join(', ') || 'Tình huống'}
      activeOpacity={0.5}
      disabled={disabled}
      style={styles.row}
      onPress={onPress}
    >
      <Picture source={topic_thumbnail} style={styles.picture} />
      <View style={styles.texts}>
        <Text size={12} weight="medium" numberOfLines={1} style={styles.title}>
          {title?.toUpperCase()}
        </Text>
        <Text size={16} weight="semibold" numberOfLines={3} style={styles.name}>
          {topic_name}
        </Text>
      </View>
      {is_done && (
        <View style={styles.done}>
          <Icon name="check" size={ratioW(14)} strokeWidth={3} color={CommonColors.white} />
        </View>
      )}
    </Pressable>
  );
}

const PICTURE = ratioW(56);
const CHECK = ratioW(22);

/** The size of a row, and of its placeholder while it is loading. */
export const ROW = { width: ratioW(343), height: ratioW(80) } as const;

const styles = StyleSheet.create({
  row: {
    width: ROW.width,
    minHeight: ROW.height,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: ratioW(12),
    padding: ratioW(12),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.gray16,
  },
  picture: {
    width: PICTURE,
    height: PICTURE,
    borderRadius: PICTURE / 2,
    backgroundColor: CommonColors.jade_green6,
  },
  texts: { flex: 1 },
  title: { lineHeight: ratioW(18), color: CommonColors.text8 },
  name: { lineHeight: ratioW(22) },
  done: {
    width: CHECK,
    height: CHECK,
    borderRadius: CHECK / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.jade_green,
  },
});
