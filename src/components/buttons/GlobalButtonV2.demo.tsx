import { useState } from 'react';

import { Images } from '#/assets/images';
import { AppConfig } from '#/theme/app-config';
import { CommonColors } from '#/theme/colors';

import { Icon } from '../graphics/Icon';
import { Text } from '../Text';
import { GlobalButtonV2 } from './GlobalButtonV2';

export default function GlobalButtonV2Demo() {
  const [presses, setPresses] = useState(0);
  const onPress = () => setPresses(presses + 1);
  return (
    <>
      <Text>Đã bấm {presses} lần</Text>
      <GlobalButtonV2 isLinear useShadow text="Học tiếp" onPress={onPress} />
      <GlobalButtonV2
        isLinear
        text="Nhận quà"
        iconLeft={Images.gift}
        iconRight={<Icon name="right" color={CommonColors.white} />}
        onPress={onPress}
      />
      <GlobalButtonV2 isLinear isLoading text="Đang gửi" onPress={onPress} />
      <GlobalButtonV2 isLinear disabled text="Chưa bấm được" onPress={onPress} />
      <GlobalButtonV2 disabled bgDisable={CommonColors.gray11} text="Chưa bấm được" />
      <GlobalButtonV2
        text="Thử lại"
        textStyle={{ color: AppConfig.color.blue }}
        containerStyle={{ borderWidth: 1, borderColor: AppConfig.color.blue }}
        onPress={onPress}
      />
    </>
  );
}
