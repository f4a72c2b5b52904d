import { View } from 'react-native';

import { ratioH } from '#/theme/scale';

import { AITalkingSummary } from './AITalkingSummaryScreen';

export default function AITalkingSummaryScreenDemo() {
  return (
    <View style={{ height: ratioH(700) }}>
      <AITalkingSummary data={{ heading: 'Bạn đã gọi được một ly cà phê bằng tiếng Anh.' }} />
    </View>
  );
}
