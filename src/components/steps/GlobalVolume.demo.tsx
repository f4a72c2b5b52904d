import { useState } from 'react';
import { View } from 'react-native';

import { CommonColors } from '#/theme/colors';

import { Icon } from '../graphics/Icon';
import { Text } from '../Text';
import { GlobalVolume } from './GlobalVolume';

export default function GlobalVolumeDemo() {
  const [presses, setPresses] = useState(0);
  const onPress = () => setPresses(presses + 1);
  return (
    <>
      <View style={{ flexDirection: 'row', gap: 16 }}>
        <GlobalVolume onPress={onPress} />
        <GlobalVolume
          label="Nghe lại mình nói"
          icon={<Icon name="headphones" color={CommonColors.jade_green} />}
          onPress={onPress}
        />
      </View>
      <Text>Đã bấm {presses} lần</Text>
    </>
  );
}
