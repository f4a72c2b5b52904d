/*
 * Draws the notices that its caller loads in pages, and keeps track of which have been read. A
 * press in a row reaches `markRead`, which sends the request and also changes the notice in
 * `pages`, so the row is drawn as read without loading the list again.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { PagedList } from '#/components/paged-list/PagedList';
import type { Pages } from '#/components/paged-list/use-pages';
import { ScreenContent } from '#/components/ScreenContent';
import { listInDraggedView } from '#/platform/input/mouse-drag';
import { CommonColors } from '#/theme/colors';
import type { Id } from '#/utils/id';

import type { NotiCampaign } from '../records';
import { readNotification } from '../requests';
import { ItemNotifi } from './ItemNotifi';

interface Props {
  pages: Pages<NotiCampaign>;
  /** The background of a notice's icon once the notice has been read. */
  readColor: string;
}

export function NoticeList({ pages, readColor }: Props) {
  const dispatch = useDispatch();
  // A ref, since nothing drawn depends on it. It stops a second press that still carries the old
  // item, whose `is_open` is not yet true.
  const read = useRef(new Set<Id>());

  /** Marks a notice as read when it is first pressed. It stays marked here, even if the request fails. */
  function markRead({ id, is_open }: NotiCampaign) {
    if (is_open || read.current.has(id)) return;
    read.current.add(id);
    dispatch(readNotification({ data: { id } }));
    // Replaces only the notice with this id by a copy; the others stay the same objects.
    pages.edit((notices) =>
      notices.map((notice) => (notice.id === id ? { ...notice, is_open: true } : notice)),
    );
  }

  return (
    <PagedList
      pages={pages}
      data={pages.items}
      keyOf={({ id }) => id}
      renderItem={({ item, index }) => (
        <View style={index > 0 && styles.next}>
          <ItemNotifi item={item} readColor={readColor} onPressItem={markRead} />
        </View>
      )}
      emptyText="Bạn chưa có thông báo nào rồi ☺️"
      failedView={<ScreenContent isFailed onReload={pages.retry} />}
      bounces={false}
      showsVerticalScrollIndicator={false}
      style={listInDraggedView}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: 100 },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: CommonColors.white4 },
});
