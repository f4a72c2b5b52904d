import { useState } from 'react';
import { View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { GlobalButton } from '../buttons/GlobalButton';
import { InputText } from '../InputText';
import { Text } from '../Text';
import { SheetCustom } from './SheetCustom';

export default function SheetCustomDemo() {
  const [isVisible, setVisible] = useState(false);
  const [reason, setReason] = useState('');
  return (
    <>
      <GlobalButton isLinear text="Mở bảng hỏi" onPress={() => setVisible(true)} />
      <Text>Kéo xuống, hoặc chạm ra ngoài để đóng. Bàn phím đẩy bảng lên.</Text>
      <SheetCustom visible={isVisible} setVisible={setVisible}>
        <View
          style={{
            width: CommonSize.srcWidth,
            padding: ratioW(24),
            gap: 16,
            alignItems: 'center',
            borderTopLeftRadius: 19,
            borderTopRightRadius: 19,
            backgroundColor: CommonColors.white,
          }}
        >
          <Text style={{ fontSize: 18 }}>Vì sao bạn muốn dừng bài học?</Text>
          <InputText value={reason} onChangeText={setReason} placeholder="Lý do của bạn" />
          <GlobalButton isLinear text="Gửi" onPress={() => setVisible(false)} />
        </View>
      </SheetCustom>
    </>
  );
}
