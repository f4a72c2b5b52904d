import { useState } from 'react';
import { View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { GlobalButton } from './buttons/GlobalButton';
import { ScreenContent } from './ScreenContent';
import { Text } from './Text';

const STATES = ['failed', 'loading', 'empty', 'ready'] as const;

export default function ScreenContentDemo() {
  const [turn, setTurn] = useState(0);
  const [told, setTold] = useState('');
  const state = STATES[turn % STATES.length];
  return (
    <>
      <View style={{ height: ratioH(480), borderWidth: 1, borderColor: CommonColors.border }}>
        <ScreenContent
          isLoading={state === 'loading'}
          isFailed={state === 'failed'}
          isEmpty={state === 'empty'}
          emptyText="Bạn chưa lưu từ nào."
          onReload={() => setTold('Tải lại')}
          onLeave={() => setTold('Rời màn hình')}
        >
          <Text style={{ padding: ratioW(16) }}>Nội dung của màn hình</Text>
        </ScreenContent>
      </View>
      <GlobalButton
        isLinear
        text="Trạng thái khác"
        onPress={() => setTurn(turn + 1)}
        containerStyle={{ alignSelf: 'center' }}
      />
      <Text style={{ textAlign: 'center' }}>{told}</Text>
    </>
  );
}
