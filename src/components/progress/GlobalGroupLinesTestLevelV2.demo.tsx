import { useRef, useState } from 'react';
import { View } from 'react-native';

import { CommonSize } from '#/theme/sizes';

import { GlobalButton } from '../buttons/GlobalButton';
import { Text } from '../Text';
import {
  GlobalGroupLinesTestLevelV2,
  type GlobalGroupLinesTestLevelHandle,
} from './GlobalGroupLinesTestLevelV2';
import type { LessonRoad } from './road';

const ROADS: Record<string, LessonRoad | undefined> = {
  'Từ đầu': undefined,
  'Từ bước 6': {
    current_position: 6,
    elements: [
      { description: 'Nạp cụm', quantity: 4 },
      { description: 'Ghép câu', quantity: 4 },
      { description: 'Phản xạ', quantity: 4 },
    ],
  },
  'Năm câu hỏi': {
    current_position: 1,
    elements: [1, 2, 3, 4, 5].map((n) => ({
      description: `Câu ${n}: Hỏi đường đến bảo tàng`,
      quantity: 1,
    })),
  },
  'Không có chặng nào': { current_position: 1, elements: [] },
};

export default function GlobalGroupLinesTestLevelV2Demo() {
  const header = useRef<GlobalGroupLinesTestLevelHandle>(null);
  const [name, setName] = useState('Từ đầu');
  const [last, setLast] = useState('chưa bấm');
  return (
    <>
      <View style={{ width: CommonSize.srcWidth, alignSelf: 'center' }}>
        <GlobalGroupLinesTestLevelV2
          key={name}
          ref={header}
          data={ROADS[name]}
          onPressIconLeft={() => setLast('đóng')}
          onPressIconRight={() => setLast('báo lỗi')}
        />
      </View>
      <Text>
        {name}. Vừa bấm: {last}
      </Text>
      <GlobalButton isLinear text="Bước tiếp" onPress={() => header.current?.onNext()} />
      <GlobalButton isLinear text="Lùi lại" onPress={() => header.current?.onBack()} />
      {Object.keys(ROADS).map((road) => (
        <GlobalButton
          key={road}
          isLinear
          arrLinear={['#8E8E93', '#777E90']}
          text={road}
          onPress={() => setName(road)}
        />
      ))}
    </>
  );
}
