/*
 * Shows the films under category headings, two to a row. The films loaded so far are regrouped
 * into rows on each render, so a film from a later page joins its category even if that heading is
 * further up. Each list item is one row of tiles, and the first row of a category also carries the
 * heading.
 */
import { StyleSheet, View } from 'react-native';

import { PagedList } from '#/components/paged-list/PagedList';
import type { Pages } from '#/components/paged-list/use-pages';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import type { DubVideoEntry } from '#/features/films/videos/records';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { gridStyle, TilePlaceholders, VideoTile } from '../parts/VideoTile';
import { rowsByCategory } from './by-category';

interface Props {
  pages: Pages<DubVideoEntry>;
  isFromLearnfeed?: boolean;
}

/** All films to dub, grouped by category. */
export function GroupedVideos({ pages, isFromLearnfeed }: Props) {
  const { paddingBottom } = useSafeAreaPadding();
  // Row keys are made of the category and the row's number, so they survive a regrouping. If a
  // category has three films, a fourth fills its second row under the same key, and a fifth adds a
  // third row before the next category. Films without a category get an empty title, for which no
  // heading is drawn.
  return (
    <PagedList
      pages={pages}
      data={rowsByCategory(pages.items)}
      keyOf={({ key }) => key}
      // Keeps the scroll position when the next page adds films to a category further up.
      maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
      contentContainerStyle={[gridStyle, { paddingBottom }]}
      placeholder={<TilePlaceholders />}
      renderItem={({ item: { title, videos } }) => (
        <>
          {!!title && (
            <Text accessibilityRole="header" size={16} weight="bold" style={styles.title}>
              {title}
            </Text>
          )}
          <View style={styles.row}>
            {videos.map((video) => (
              <VideoTile
                key={video.id}
                video={video}
                shade={0.4}
                watchedAs="loading_image_video_long_tieng_screen"
                onPress={() =>
                  navigate(SCREEN_NAME.WATCH_VIDEO_SCREEN, { id: video.id, isFromLearnfeed })
                }
              />
            ))}
          </View>
        </>
      )}
    />
  );
}

/**
 * A tile is half as wide as the row, so a single film in the last row of its category stays on the
 * left.
 */
const styles = StyleSheet.create({
  title: { margin: ratioW(4), marginBottom: ratioW(12), color: CommonColors.text1 },
  row: { flexDirection: 'row' },
});
