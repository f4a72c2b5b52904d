/*
 * Runs `PagedList` and `usePages` against a fake server, with buttons that choose a list or cut
 * the connection. The chosen name goes into the data of each request, `requestLessons` answers
 * from `LISTS` after a delay, and the rows and the log of loaded pages are drawn from the result.
 * Pressing a row changes it locally, without a request.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { RequestPayload } from '#/store/answer';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { Pressable } from '../Pressable';
import { Text } from '../Text';
import { PagedList } from './PagedList';
import { usePages } from './use-pages';

/**
 * The sizes reach different paths. `Ngắn` gives two rows a page, six in all, so its pages have to
 * follow without much scrolling. `Lưới` has 15 items in two columns, which makes 8 lines with a
 * gap in the last until page 2 fills it. `Trống` reports no pages, so it ends at the empty text.
 */
const LISTS = {
  Dài: { pageSize: 20, totalPages: 5 },
  Ngắn: { pageSize: 2, totalPages: 3 },
  Lưới: { pageSize: 15, totalPages: 4 },
  Trống: { pageSize: 0, totalPages: 0 },
};
type Name = keyof typeof LISTS;

interface Lesson {
  id: number;
  isDone?: boolean;
}
type Reply = { items: Lesson[]; totalPages: number };
type Payload = RequestPayload<{ name: Name; page: number }, Reply>;

const REPLY_MS = 600;

/** Fakes the request and its server: replies after a moment, or fails when offline. */
function requestLessons({ data, onSuccess, onFail }: Payload, isOffline: boolean) {
  const { pageSize, totalPages } = LISTS[data!.name];
  // Ids run on from page to page: page 3 of `Dài` starts at (3 - 1) * 20 + 1 = 41 and ends at 60.
  // Overlapping ids would be dropped as duplicates.
  const first = (data!.page - 1) * pageSize + 1;
  const items = Array.from({ length: pageSize }, (_, index) => ({ id: first + index }));
  // `isOffline` is the value from the time of the request. Pressing the button during the delay
  // affects only later requests.
  setTimeout(
    () => (isOffline ? onFail?.({ message: 'Mất kết nối' }) : onSuccess?.({ items, totalPages })),
    REPLY_MS,
  );
  // A plain action needs a `type`. The reply doesn't depend on this object, because the timer
  // already holds the callbacks.
  return { type: 'DEMO_LESSONS' };
}

export default function PagedListDemo() {
  const [name, setName] = useState<Name>('Dài');
  const [isOffline, setOffline] = useState(false);
  const [loaded, setLoaded] = useState<number[]>([]);
  const pages = usePages((payload: Payload) => requestLessons(payload, isOffline), {
    dataOf: (page) => ({ name, page }),
    read: (reply) => reply,
    idOf: ({ id }) => id,
    // Appends through a function, so that no page is lost if a reply meets an older render.
    // Changing the list doesn't clear the log.
    onLoaded: (_, page) => setLoaded((before) => [...before, page]),
  });

  // Other lessons keep their objects. Replies carry only ids, so reloading forgets what was marked
  // as done.
  const finish = (id: number) =>
    pages.edit((items) => items.map((item) => (item.id === id ? { id, isDone: true } : item)));

  // Also the `key` of the list, because `FlatList` can't change `numColumns` while mounted.
  // Switching between the one-column lists keeps it mounted.
  const columns = name === 'Lưới' ? 2 : 1;
  return (
    <>
      <View style={styles.choices}>
        {(Object.keys(LISTS) as Name[]).map((each) => (
          <Choice key={each} text={each} isOn={each === name} onPress={() => setName(each)} />
        ))}
        <Choice text="Mất mạng" isOn={isOffline} onPress={() => setOffline(!isOffline)} />
      </View>
      <View style={styles.frame}>
        <PagedList
          key={columns}
          canPull
          pages={pages}
          data={pages.items}
          keyOf={({ id }) => id}
          numColumns={columns}
          emptyText="Chưa có bài học nào."
          ListHeaderComponent={<Text style={styles.header}>Kéo xuống để tải lại</Text>}
          renderItem={({ item: { id, isDone } }) => (
            <Pressable
              style={[styles.row, { width: `${100 / columns}%` }]}
              onPress={() => finish(id)}
            >
              <Text size={16}>{isDone ? `Bài ${id}: đã học` : `Bài ${id}`}</Text>
            </Pressable>
          )}
        />
      </View>
      <Text>Trang đã tải: {loaded.join(', ')}</Text>
    </>
  );
}

const Choice = ({ text, isOn, onPress }: { text: string; isOn: boolean; onPress: () => void }) => (
  <Pressable selected={isOn} style={[styles.choice, isOn && styles.chosen]} onPress={onPress}>
    <Text size={13}>{text}</Text>
  </Pressable>
);

/**
 * `frame` has a fixed height, so the list scrolls inside it and measures the distance to its end
 * against that height.
 */
const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: ratioW(6) },
  choice: {
    padding: ratioW(8),
    borderRadius: ratioW(12),
    borderWidth: 1,
    borderColor: CommonColors.border,
  },
  chosen: { borderColor: CommonColors.jade_green },
  frame: { height: ratioH(480), borderWidth: 1, borderColor: CommonColors.border },
  header: { padding: ratioW(16), color: CommonColors.gray4 },
  row: { padding: ratioW(16), borderTopWidth: 1, borderColor: CommonColors.border },
});
