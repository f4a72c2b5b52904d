import { View } from 'react-native';

import { ratioH } from '#/theme/scale';

import { AIListMission } from './AIListMissionScreen';

const TASKS = [
  { text: 'Chào người phục vụ và gọi một ly cà phê sữa đá, ít đường, mang đi.', status: 'yes' },
  { text: 'Hỏi giá của chiếc bánh.', status: 'no' },
  { text: 'Cảm ơn và tạm biệt.', status: 'misses' },
];

export default function AIListMissionScreenDemo() {
  return (
    <View style={{ height: ratioH(600) }}>
      <AIListMission data={{ tasks: TASKS }} />
    </View>
  );
}
