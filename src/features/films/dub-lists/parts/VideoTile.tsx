/*
 * Draws a film as a tile for a two-column grid, together with the grid's padding and its loading
 * placeholders. The tile relies on its parent for the layout: it takes half of the parent's width,
 * so it belongs in a horizontal row or a list with two columns.
 */
import { StyleSheet, View } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { formatView } from '#/utils/numbers';

import { VideoThumbnail, type ThumbnailProps } from './VideoThumbnail';

interface Props extends ThumbnailProps {
  onPress: () => void;
}

/** A film as a tile, with its name below the picture. Two tiles fill a row. */
export function VideoTile({ onPress, ...thumbnail }: Props) {
  // Everything except `onPress` goes on to the thumbnail unchanged, including the optional
  // `watchedAs`. The separator is drawn only if there is a level, so a film without one starts
  // with its views.
  const { name = '', level, view_count } = thumbnail.video;
  return (
    <Pressable activeOpacity={0.7} style={styles.tile} onPress={onPress}>
      <VideoThumbnail {...thumbnail} fit="cover" style={styles.picture} />
      <Text size={14} weight="semibold" numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      <Text size={12} numberOfLines={1} style={styles.about}>
        {level}
        {!!level && <Text style={styles.faint}>{'  |  '}</Text>}
        {formatView(view_count, 1)} lượt xem
      </Text>
    </Pressable>
  );
}

/** More rows than the tallest phone shows. */
const ROWS = 8;

/**
 * Returns an array of rows without a wrapper, which is why each row needs a key.
 */
export const TilePlaceholders = () =>
  Array.from({ length: ROWS }, (_, row) => (
    <View key={row} style={styles.placeholders}>
      <Shimmer style={styles.placeholder} />
      <Shimmer style={styles.placeholder} />
    </View>
  ));

/** The padding around a grid of tiles. */
export const gridStyle = { paddingTop: ratioW(16), paddingHorizontal: ratioW(12) };

/**
 * The picture and the texts are 95% of the tile's width and centred, which leaves 2.5% on each
 * side and so a gap of 5% of a tile between neighbours. The picture's height follows from its
 * width: 160 wide gives 90 high.
 */
const styles = StyleSheet.create({
  tile: { width: '50%', alignItems: 'center', paddingBottom: ratioW(16) },
  picture: { width: '95%', aspectRatio: 16 / 9 },
  name: {
    width: '95%',
    marginTop: ratioW(8),
    lineHeight: ratioW(20),
    color: CommonColors.text1,
  },
  about: { width: '95%', marginTop: ratioW(2), color: CommonColors.text7 },
  faint: { color: CommonColors.text5 },
  placeholders: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingVertical: ratioH(8),
  },
  placeholder: { flex: 0, width: '45%', height: ratioH(120), borderRadius: ratioW(8) },
});
