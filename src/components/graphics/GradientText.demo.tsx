import { useState } from 'react';
import { View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { Text } from '../Text';
import { GradientText } from './GradientText';

const GREEN = [CommonColors.jade_green, CommonColors.jade_green1];
const SUNSET = ['#FFB14A', '#FF7043', '#7C63E6'];

export default function GradientTextDemo() {
  const [presses, setPresses] = useState(0);
  return (
    <>
      <GradientText colors={SUNSET} size={36} weight="bold">
        95 điểm
      </GradientText>
      <GradientText colors={SUNSET} useAngle angle={180} size={36} weight="bold">
        Từ trên xuống
      </GradientText>
      <GradientText colors={SUNSET} locations={[0, 0.5, 0.5]} size={16}>
        Một đoạn văn dài hơn chiều ngang của màn hình thì xuống dòng, và màu vẫn phủ hết khung chữ.
      </GradientText>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: ratioW(8) }}>
        <Text>Đã bấm {presses} lần</Text>
        <GradientText
          colors={GREEN}
          style={{ ...Fonts.BeVietnamProSemiBold, marginLeft: 'auto' }}
          onPress={() => setPresses(presses + 1)}
        >
          Học lại
        </GradientText>
      </View>
    </>
  );
}
