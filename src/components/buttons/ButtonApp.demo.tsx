import { useState } from 'react';

import { CommonColors } from '#/theme/colors';

import { Icon } from '../graphics/Icon';
import { Text } from '../Text';
import { ButtonApp } from './ButtonApp';

export default function ButtonAppDemo() {
  const [presses, setPresses] = useState(0);
  const onPress = () => setPresses(presses + 1);
  return (
    <>
      <Text>Đã bấm {presses} lần</Text>
      <ButtonApp isLinear useShadow text="Bắt đầu" onPress={onPress} />
      <ButtonApp
        isLinear
        text="Chọn chủ đề"
        textStyle={{ marginHorizontal: 8 }}
        iconLeft={<Icon name="book" color={CommonColors.white} />}
        iconRight={<Icon name="right" color={CommonColors.white} />}
        onPress={onPress}
      />
      <ButtonApp isLinear isLoading text="Đang tải" onPress={onPress} />
    </>
  );
}
