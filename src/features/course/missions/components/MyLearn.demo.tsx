import { useState } from 'react';
import { View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import type { HomePopup } from '#/features/course/learn-feed/topics';

import { MyLearn } from './MyLearn';

const suggestion = () => ({
  type: 'SUGGEST_DISCOVERY_MISSION',
  title: 'Làm nhiệm vụ, nhận quà liền tay!',
});

export default function MyLearnDemo() {
  const [popup, setPopup] = useState<HomePopup | null>(null);
  const [kind, setKind] = useState('PENDING');
  return (
    <>
      <GlobalButton isLinear text="Trang học gợi ý" onPress={() => setPopup(suggestion())} />
      <GlobalButton isLinear text="Đã làm hết" onPress={() => setKind('COMPLETED')} />
      <View style={{ alignSelf: 'flex-end' }}>
        <MyLearn data={popup} isShowDiscoveryMissionButton={kind} />
      </View>
    </>
  );
}
