import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Shimmer } from '#/components/loaders/Shimmer';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { GymToolItem } from '../records';
import { openTool } from './open-tool';

/** The card of a tool for self-study. */
export function ToolCard({ item, isLoading }: { item: GymToolItem; isLoading: boolean }) {
  const { name, description, is_new } = item;
  const picture = item.thumbnail || item.image;
  return (
    <Pressable
      label={name ?? 'Công cụ'}
      busy={isLoading}
      style={styles.card}
      onPress={() => openTool(item)}
    >
      {isLoading ? (
        <Shimmer style={styles.bar} />
      ) : (
        <>
          {!!picture && (
            <GlobalImage source={picture} contentFit="contain" style={styles.picture} />
          )}
          <View style={styles.texts}>
            <Text size={15} weight="semibold" numberOfLines={1}>
              {name}
            </Text>
            <Text size={12} numberOfLines={2} style={styles.description}>
              {description}
            </Text>
          </View>
          <Icon name="right" size={ratioW(20)} color={CommonColors.jade_green} />
        </>
      )}
      {is_new && (
        <Gradient colors={['#FA9941', CommonColors.orange11]} angle={180} style={styles.badge}>
          <Text size={10} weight="bold" style={styles.badgeText}>
            MỚI
          </Text>
        </Gradient>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    height: ratioW(84),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    marginHorizontal: ratioW(16),
    paddingHorizontal: ratioW(12),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 3px 12px ${CommonColors.shadow}`,
  },
  bar: { height: ratioW(60), borderRadius: ratioW(12) },
  picture: { width: ratioW(60), height: ratioW(60), borderRadius: ratioW(12) },
  texts: { flex: 1, gap: ratioW(2) },
  description: { lineHeight: ratioW(17), color: CommonColors.text8 },
  badge: {
    position: 'absolute',
    top: ratioW(-8),
    right: ratioW(16),
    paddingHorizontal: ratioW(8),
    paddingVertical: ratioW(2),
    borderRadius: ratioW(8),
  },
  badgeText: { color: CommonColors.white },
});
