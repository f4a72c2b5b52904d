import { useRef } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { SituationHomeContext } from '../context';
import type { HomeRow } from '../rows';
import { ModalUpComing, type UpComingHandle } from './ModalUpComing';
import { RoadmapTopicItem } from './RoadmapTopicItem';

const flags = ([done, total]: readonly [number, number]) =>
  Array.from({ length: total }, (_, index) => index < done);

const picture = (name: string) => `http://localhost:3000/media/pictures/topic-${name}.png`;

const rows: HomeRow[] = [
  { type: 'TITLE', indexItem: 0, stage_order_view: 'Chặng 1', name: 'Những câu đầu tiên' },
  { indexItem: 1, id: 1, name: 'Làm quen bạn mới', level: 'A1', thumbnail: picture('friends') },
  { indexItem: 2, id: 2, name: 'Giới thiệu bản thân', level: 'A1', thumbnail: picture('school') },
  { indexItem: 3, id: 3, name: 'Gọi cà phê', status: 'NEW', thumbnail: picture('cafe') },
  { indexItem: 4, id: 4, name: 'Hỏi thăm sức khoẻ', thumbnail: picture('home') },
  { type: 'TITLE', indexItem: 5, stage_order_view: 'Chặng 2', name: 'Ăn uống mỗi ngày' },
  {
    indexItem: 6,
    id: 40,
    name: 'Thuyết phục nhà hàng đổi bàn khi đã hết chỗ ngồi ngoài trời',
    level: 'B1',
    status: 'UPCOMING',
    thumbnail: picture('restaurant'),
  },
  { indexItem: 7, id: 999, name: 'Chưa có bài học', thumbnail: picture('nothing') },
];
const DONE = [
  [0, 0],
  [0, 5],
  [3, 12],
  [2, 5],
  [4, 4],
  [0, 0],
  [0, 4],
  [0, 3],
] as const;

const home = {
  lesson_suggest_data: { lesson_id: 102, topic_id: 1, button_text: 'Học tiếp nhé' },
};

export default function RoadmapTopicItemDemo() {
  const upComing = useRef<UpComingHandle>(null);
  const list = useRef<FlatList<HomeRow>>(null);

  return (
    <SituationHomeContext value={home}>
      <FlatList
        ref={list}
        style={styles.road}
        data={rows}
        keyExtractor={(row) => String(row.indexItem)}
        renderItem={({ item, index }) => (
          <RoadmapTopicItem
            item={item.type ? item : { ...item, progress: flags(DONE[index] ?? [0, 0]) }}
            modalUpComingRef={upComing}
            flatListRef={list}
            onActiveItem={() => {}}
            isDisableAllWithOnboard={false}
            customActiveSearch={false}
          />
        )}
      />
      <ModalUpComing ref={upComing} />
    </SituationHomeContext>
  );
}

const styles = StyleSheet.create({
  road: { height: 600, marginHorizontal: -ratioW(16), backgroundColor: CommonColors.white5 },
});
