import { useState } from 'react';
import { View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { CommonSize } from '#/theme/sizes';

import { Text } from '../Text';
import { Continue } from './Continue';

export default function ContinueDemo() {
  const [presses, setPresses] = useState(0);
  const onPress = () => setPresses(presses + 1);
  return (
    <View
      style={{
        width: CommonSize.srcWidth,
        height: 240,
        alignSelf: 'center',
        backgroundColor: CommonColors.bg1,
      }}
    >
      <Continue style={{ top: 16 }} onPress={onPress} />
      <Continue style={{ top: 80 }} title="Hoàn thành" onPress={onPress} />
      <Continue style={{ top: 144 }} disable onPress={onPress} />
      <Text style={{ padding: 16 }}>Đã bấm {presses} lần</Text>
    </View>
  );
}
