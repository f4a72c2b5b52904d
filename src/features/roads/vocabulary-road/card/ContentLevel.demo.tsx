import { useRef, useState } from 'react';
import { View } from 'react-native';

import { Text } from '#/components/Text';
import type { LearnType } from '#/constants/server-codes';
import { settings } from '#/constants/settings';
import type { LevelInfo, LevelMission } from '#/features/account/way-in/levels';
import type { HighLightHandle } from '#/features/course/learn-feed/components/ModalHighLight';
import { learnTabRoad } from '#/features/course/learn-feed/roads';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { useLearnAction } from '../routing/use-learn-action';
import { ContentLevel } from './ContentLevel';

const picture = (name: string) => `${settings.API_URL}/media/pictures/level-${name}.png`;

const mission = (
  type_learn: string,
  type_learn_symbol: LearnType,
  current_quantity: number,
  total_quantity: number,
): LevelMission => ({
  type_learn,
  type_learn_symbol,
  current_quantity,
  total_quantity,
  level_mission_user_id: `${type_learn_symbol}-${total_quantity}`,
  is_done_mission: current_quantity === total_quantity,
});

const LEVELS: Record<string, LevelInfo | null> = {
  'Đang học': {
    level_view_id: 'LEVEL 1',
    thumbnail: picture('hello'),
    level_name: 'Lời chào đầu tiên',
    intro_title: 'Chào nhau nào!',
    intro_content: 'Năm từ để bắt đầu một cuộc trò chuyện.',
    mission: [mission('Học từ mới', 'hoc_tu', 2, 5), mission('Ôn từ', 'on_tu', 0, 5)],
  },
  'Chưa bắt đầu': {
    level_view_id: 'LEVEL 2',
    thumbnail: picture('family'),
    level_name: 'Gia đình và những người thân yêu nhất của tôi',
    mission: [
      mission('Học từ mới', 'hoc_tu', 0, 8),
      mission('Ôn từ', 'on_tu', 0, 8),
      mission('Nghe hiểu', 'nghe_hieu', 0, 1),
    ],
  },
  'Đã xong': {
    level_view_id: 'LEVEL 3',
    thumbnail: picture('food'),
    level_name: 'Ở quán cà phê',
    mission: [
      mission('Học từ mới', 'hoc_tu', 6, 6),
      mission('Ôn từ', 'on_tu', 6, 6),
      mission('Học phát âm cặp âm dễ nhầm', 'ipa_div_pair', 4, 4),
      mission('Học cụm từ', 'hoc_cum', 4, 4),
      mission('Xem video', 'xem_video', 1, 1),
      mission('Lồng tiếng', 'long_tieng', 1, 1),
      mission('Trò chuyện với Quibo', 'ai_lumora', 1, 1),
      mission('Đánh giá chặng', 'danh_gia_chang', 1, 1),
    ],
  },
  'Bị khoá': {
    level_view_id: 'LEVEL 4',
    thumbnail: picture('clothes'),
    level_name: 'Đi chợ',
    is_lock: true,
  },
  'Chứng chỉ': { mission: [mission('Chứng chỉ', 'chung_chi_hoan_thanh', 0, 1)] },
  'Chưa có gì': null,
};

const STATES = ['tải xong', 'đang tải', 'tải hỏng'];

export default function ContentLevelDemo() {
  const [name, setName] = useState('Đang học');
  const [state, setState] = useState('tải xong');
  const highLight = useRef<HighLightHandle>(null);
  const levelInfo = LEVELS[name] ?? null;
  const learn = useLearnAction({ road: learnTabRoad, levelInfo, reload: () => {} });

  return (
    <>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: ratioW(16) }}>
        {Object.keys(LEVELS).map((level) => (
          <Text key={level} accessibilityRole="button" onPress={() => setName(level)}>
            {level}
          </Text>
        ))}
        {STATES.map((next) => (
          <Text key={next} accessibilityRole="button" onPress={() => setState(next)}>
            {next}
          </Text>
        ))}
      </View>
      <View
        style={{
          height: ratioW(480),
          marginHorizontal: -ratioW(16),
          backgroundColor: CommonColors.white1,
        }}
      >
        <ContentLevel
          key={name}
          road={learnTabRoad}
          levelInfo={levelInfo}
          isLoadingContentLevel={state === 'đang tải'}
          isFailed={state === 'tải hỏng'}
          onReload={() => setState('tải xong')}
          handleLearnOne={learn.handleLearn}
          loadingDataCompleteStage={learn.loadingDataCompleteStage}
          modalHighLightRef={highLight}
        />
      </View>
    </>
  );
}
