import { useState } from 'react';
import { View } from 'react-native';

import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { GlobalButton } from '../buttons/GlobalButton';
import { Text } from '../Text';
import { GlobalBottomSheet } from './GlobalBottomSheet';

export default function GlobalBottomSheetDemo() {
  const [isVisible, setVisible] = useState(false);
  return (
    <View
      style={{ height: CommonSize.srcHeight * 0.65, margin: -16, padding: 16, overflow: 'hidden' }}
    >
      <GlobalButton
        isLinear
        text={isVisible ? 'Ẩn giải thích' : 'Xem giải thích'}
        onPress={() => setVisible(!isVisible)}
      />
      <GlobalBottomSheet
        visible={isVisible}
        wrapStyle={{
          padding: ratioW(24),
          gap: 16,
          borderTopLeftRadius: 24,
          borderTopRightRadius: 24,
          boxShadow: '0 -4px 16px rgba(0, 0, 0, 0.12)',
        }}
      >
        <Text style={{ fontSize: 18 }}>Mẹo nghe hiểu</Text>
        <Text>Nghe cả câu trước, rồi mới chú ý tới từng từ.</Text>
        <GlobalButton isLinear text="Câu tiếp theo" onPress={() => setVisible(false)} />
      </GlobalBottomSheet>
    </View>
  );
}
