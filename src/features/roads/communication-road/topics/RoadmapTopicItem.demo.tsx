import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { settings } from '#/constants/settings';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { SituationHomeContext } from '../context';
import { rowKey, type HomeRow, type TopicRow } from '../rows';
import { ModalUpComing, type UpComingHandle } from './ModalUpComing';
import { RoadmapTopicItem } from './RoadmapTopicItem';

/**
 * Makes a topic for the demo. The local server also has topics with the ids 1 to 3, so their lessons can be
 * loaded.
 */
const topic = (
  id: number,
  name: string,
  { picture, done, of, ...more }: Partial<TopicRow> & { picture: string; done: number; of: number },
): TopicRow => ({
  id,
  indexItem: id,
  name,
  level: 'A1',
  ...more,
  thumbnail: `${settings.API_URL}/media/pictures/topic-${picture}.png`,
  progress: Array.from({ length: of }, (_, index) => index < done),
});

const rows: HomeRow[] = [
  { type: 'TITLE', indexItem: 0, stage_order_view: 'Chặng 1', name: 'Những câu đầu tiên' },
  topic(1, 'Làm quen bạn mới', { picture: 'friends', done: 0, of: 5 }),
  topic(2, 'Giới thiệu bản thân', { picture: 'school', done: 3, of: 12 }),
  topic(3, 'Gọi cà phê', { picture: 'cafe', done: 4, of: 4, status: 'NEW' }),
  { type: 'TITLE', indexItem: 5, stage_order_view: 'Chặng 2', name: 'Ăn uống mỗi ngày' },
  topic(999, 'Thuyết phục nhà hàng đổi bàn khi đã hết chỗ ngoài trời', {
    picture: 'restaurant',
    done: 0,
    of: 4,
    status: 'UPCOMING',
  }),
  topic(1000, 'Chưa có bài học', { picture: 'none', done: 0, of: 2, level: undefined }),
];

const home = { lesson_suggest_data: { lesson_id: 102, button_text: 'Học tiếp' } };

export default function RoadmapTopicItemDemo() {
  const upComing = useRef<UpComingHandle>(null);
  return (
    <SituationHomeContext value={home}>
      <View style={styles.road}>
        {rows.map((row) => (
          <RoadmapTopicItem
            key={rowKey(row)}
            item={row}
            modalUpComingRef={upComing}
            flatListRef={{ current: null }}
            onActiveItem={() => {}}
            isDisableAllWithOnboard={false}
            customActiveSearch={false}
          />
        ))}
      </View>
      <ModalUpComing ref={upComing} />
    </SituationHomeContext>
  );
}

const styles = StyleSheet.create({
  road: { marginHorizontal: -ratioW(16), backgroundColor: CommonColors.white5 },
});
