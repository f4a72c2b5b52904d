/*
 * Shows the news as a list that loads page by page, with a row for each post. The tab holds what
 * must outlast a row: the changed likes live in a set that the rows share, and the index of the
 * playing post is in the store, where the pieces of the posts read it. The first scroll is
 * tracked.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { PagedList } from '#/components/paged-list/PagedList';
import { ScreenContent } from '#/components/ScreenContent';
import { updatePlayingIndex } from '#/features/account/notifications/store/actions';
import { listInDraggedView } from '#/platform/input/mouse-drag';
import { trackingData } from '#/services/tracking';
import { ratioW } from '#/theme/scale';
import type { Id } from '#/utils/id';

import { NewsRow } from './NewsRow';
import { useFeedPages, type TabProps } from './use-feed-pages';

export function NewFeedTab(props: TabProps) {
  const dispatch = useDispatch();
  // The rows change this one set in place, which renders nothing here. A new set on each render
  // would lose the likes of rows that the list has unmounted.
  const [changedLikes] = useState(() => new Set<Id>());
  const hasScrolled = useRef(false);
  const pages = useFeedPages({
    ...props,
    type: 'NEWSFEED',
    // Posts may be missing from a page, which `useFeedPages` then treats as empty.
    itemsOf: ({ posts }) => posts,
    idOf: ({ post_id }) => post_id,
  });

  const setCurrentIndex = (playingIndex: number | null) =>
    dispatch(updatePlayingIndex({ data: { playingIndex } }));

  // A list reports scrolling many times, but only the first report is tracked until the tab is
  // mounted anew. A ref remembers this without a render.
  function noteScroll() {
    if (hasScrolled.current) return;
    hasScrolled.current = true;
    trackingData({
      screen_name: 'feed',
      gesture: 'scroll',
      widget_type: 'area',
      widget_name: 'feed',
    });
  }

  return (
    <PagedList
      pages={pages}
      data={pages.items}
      keyOf={({ post_id }) => post_id}
      renderItem={({ item, index }) => (
        <View style={index > 0 && styles.next}>
          <NewsRow
            post={item}
            index={index}
            changedLikes={changedLikes}
            setCurrentIndex={setCurrentIndex}
          />
        </View>
      )}
      onScroll={noteScroll}
      emptyText="Chưa có tin mới nào. Bạn ghé lại sau nhé!"
      failedView={<ScreenContent isFailed onReload={pages.retry} />}
      bounces={false}
      showsVerticalScrollIndicator={false}
      style={listInDraggedView}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: ratioW(8), paddingBottom: 100 },
  next: {
    marginTop: 16,
    paddingTop: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(0, 0, 0, 0.10)',
  },
});
