import { useState } from 'react';
import { View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';

import { SituationHomeContext, type SituationHome } from '../context';
import { MyPractice } from './MyPractice';

const offer: SituationHome = { structure_practice: {} };

export default function MyPracticeDemo() {
  const [home, setHome] = useState(offer);
  const [hasTooltip, setTooltip] = useState(true);

  return (
    <SituationHomeContext value={home}>
      <View style={{ alignItems: 'center', gap: 12, padding: 16 }}>
        <MyPractice
          data={hasTooltip ? { type: 'COMMUNICATE_PRACTICE_TOOLTIP' } : null}
          setSituationHomeContext={setHome}
        />
        <GlobalButton isLinear text="Chú thích" onPress={() => setTooltip(!hasTooltip)} />
        <GlobalButton isLinear text="Có bài ôn" onPress={() => setHome(offer)} />
        <GlobalButton
          isLinear
          text="Bài ôn cần tài khoản"
          onPress={() => setHome({ ...offer, lesson_suggest_data: { access_type: 'PRO' } })}
        />
      </View>
    </SituationHomeContext>
  );
}
