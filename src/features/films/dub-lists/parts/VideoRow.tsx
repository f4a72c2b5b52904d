/*
 * Draws a film as a pressable row, and the grey blocks that stand in for such rows during loading.
 * The picture, shade and length are left to the thumbnail, while the row adds the name, the level
 * and the number of views.
 */
import { StyleSheet, View } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { VideoThumbnail, type ThumbnailProps } from './VideoThumbnail';

interface Props extends ThumbnailProps {
  onPress: () => void;
}

/** A film as a row, with the picture on the left. Used for the learner's dubs and for recommended films. */
export function VideoRow({ video, shade, onPress }: Props) {
  // An empty level is filtered out before joining, so no stray separator appears: level 'A1' with
  // 25 views gives "A1 | 25 lượt xem", and without a level it is "25 lượt xem". A missing count is
  // shown as 0.
  const { name = '', level = '', view_count = 0 } = video;
  return (
    <Pressable activeOpacity={0.7} style={styles.row} onPress={onPress}>
      <VideoThumbnail video={video} shade={shade} fit="contain" style={styles.picture} />
      <View style={styles.texts}>
        <Text size={14} weight="semibold" numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <Text size={12} style={styles.about}>
          {[level, `${view_count} lượt xem`].filter(Boolean).join(' | ')}
        </Text>
      </View>
    </Pressable>
  );
}

export const RowPlaceholder = () => (
  <View style={styles.placeholder}>
    <Shimmer style={styles.pictureBlock} />
    <View style={styles.textBlocks}>
      <Shimmer style={[styles.bar, { height: ratioW(24) }]} />
      <Shimmer style={[styles.bar, { height: ratioW(16) }]} />
    </View>
  </View>
);

/**
 * Shared by the rows and their placeholders, so that the pictures appear at the same left edge as
 * the blocks they replace.
 */
const MARGIN = ratioW(16);

/**
 * The texts take the width left beside the fixed picture, so a long name wraps and is cut after
 * two lines instead of widening the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: ratioW(12),
    paddingVertical: ratioW(8),
    paddingHorizontal: MARGIN,
  },
  picture: { width: ratioW(128), height: ratioW(72) },
  texts: { flex: 1, justifyContent: 'center', gap: ratioW(4) },
  name: { color: CommonColors.text1, lineHeight: ratioW(20) },
  about: { color: CommonColors.text7 },
  placeholder: {
    height: ratioW(84),
    marginVertical: ratioW(8),
    marginHorizontal: MARGIN,
    flexDirection: 'row',
    gap: ratioW(12),
  },
  pictureBlock: { flex: 0, width: '38%', borderRadius: ratioW(8) },
  textBlocks: { width: '50%', justifyContent: 'center', gap: ratioW(8) },
  bar: { flex: 0, borderRadius: ratioW(8) },
});
