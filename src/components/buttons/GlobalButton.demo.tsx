import { useState } from 'react';

import { CommonColors } from '#/theme/colors';

import { Text } from '../Text';
import { GlobalButton } from './GlobalButton';
import { PaleButton } from './PaleButton';

export default function GlobalButtonDemo() {
  const [presses, setPresses] = useState(0);
  const onPress = () => setPresses(presses + 1);
  return (
    <>
      <Text>Đã bấm {presses} lần</Text>
      <GlobalButton isLinear useShadow text="Học tiếp" onPress={onPress} />
      <GlobalButton isLinear isLoading text="Đang gửi" onPress={onPress} />
      <GlobalButton isLinear disabled text="Chưa bấm được" onPress={onPress} />
      <GlobalButton disabled bgDisable={CommonColors.gray11} text="Chưa bấm được" />
      <GlobalButton
        text="Để sau"
        textStyle={{ color: CommonColors.jade_green }}
        onPress={onPress}
      />
      <PaleButton text="Thử lại" onPress={onPress} />
      <PaleButton isGrey text="Huỷ" onPress={onPress} />
    </>
  );
}
