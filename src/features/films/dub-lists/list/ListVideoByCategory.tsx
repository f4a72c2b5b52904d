/*
 * Shows the films of one category in a grid of two columns. It uses the same paged request as the
 * full list, narrowed by the category's id, and needs no grouping, so the list itself arranges the
 * tiles.
 */
import { PagedList } from '#/components/paged-list/PagedList';
import { usePages } from '#/components/paged-list/use-pages';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';
import { useSafeAreaPadding } from '#/theme/sizes';
import type { Id } from '#/utils/id';

import { gridStyle, TilePlaceholders, VideoTile } from '../parts/VideoTile';
import { dubPages } from '../recommended';
import { getListVideoTopic } from '../requests';

export function ListVideoByCategory({ id }: { id?: Id }) {
  const { paddingBottom } = useSafeAreaPadding();
  const pages = usePages(getListVideoTopic, {
    ...dubPages,
    // Comes after the spread, so it decides the request's data: page 2 of category 7 is requested
    // with `{ page: 2, category_id: 7 }`.
    dataOf: (page) => ({ page, category_id: id }),
  });
  return (
    <PagedList
      pages={pages}
      data={pages.items}
      keyOf={(video) => video.id}
      numColumns={2}
      contentContainerStyle={[gridStyle, { paddingBottom }]}
      placeholder={<TilePlaceholders />}
      renderItem={({ item }) => (
        <VideoTile
          video={item}
          shade={0.8}
          onPress={() => navigate(SCREEN_NAME.WATCH_VIDEO_SCREEN, { id: item.id })}
        />
      )}
    />
  );
}
