import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type { StorySummary } from '#/features/study/study-lessons/store/slice';
import type { ImageProps } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { viewNumber } from '#/utils/numbers';

export const CARD_WIDTH = ratioW(160);

interface Props {
  story: StorySummary;
  watch?: Pick<ImageProps, 'onLoad' | 'onError'>;
  onPress: () => void;
}

export function StoryCard({ story, watch, onPress }: Props) {
  const { title = '', thumbnail, favorite_point = 0 } = story;
  const likes = viewNumber(favorite_point);
  return (
    <Pressable
      label={`${title}, ${likes} lượt thích`}
      activeOpacity={0.7}
      style={styles.card}
      onPress={onPress}
    >
      <View style={styles.frame}>
        {!!thumbnail && (
          <GlobalImage
            source={{ uri: thumbnail }}
            alt=""
            contentFit="cover"
            style={styles.picture}
            {...watch}
          />
        )}
        <View style={styles.badge}>
          <Icon name="heart" filled size={ratioW(12)} color={CommonColors.white} />
          <Text size={12} weight="medium" style={styles.likes}>
            {likes}
          </Text>
        </View>
      </View>
      <Text size={14} weight="semibold" numberOfLines={2} style={styles.title}>
        {title}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { width: CARD_WIDTH, gap: ratioW(8) },
  frame: {
    height: ratioW(120),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 12px ${CommonColors.shadow5}`,
  },
  picture: { flex: 1, borderRadius: ratioW(16) },
  badge: {
    position: 'absolute',
    top: ratioW(8),
    right: ratioW(8),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(4),
    paddingVertical: ratioW(3),
    paddingHorizontal: ratioW(8),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.back2,
  },
  likes: { color: CommonColors.white },
  title: { lineHeight: ratioW(20), color: CommonColors.text1 },
});
