import { useRef, useState } from 'react';
import { View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { CommonSize } from '#/theme/sizes';

import { GlobalButton } from '../buttons/GlobalButton';
import { Icon } from '../graphics/Icon';
import { Text } from '../Text';
import type { GlobalHeaderHandle } from './GlobalHeader';
import { GlobalNewHeader } from './GlobalNewHeader';

export default function GlobalNewHeaderDemo() {
  const header = useRef<GlobalHeaderHandle>(null);
  const [isBlocked, setBlocked] = useState(false);
  const [last, setLast] = useState('chưa bấm');

  const block = () => {
    header.current?.handleChangeDisableButtonRight(!isBlocked);
    setBlocked(!isBlocked);
  };

  return (
    <View style={{ width: CommonSize.srcWidth, alignSelf: 'center', gap: 16 }}>
      <GlobalNewHeader
        ref={header}
        isShowLine
        title="Bộ bài học"
        iconLeft={<Icon name="arrow-left" />}
        onPressLeft={() => setLast('bên trái')}
        iconRight={<Icon name="edit" />}
        labelRight="Sửa"
        onPressRight={() => setLast('bên phải')}
      />
      <GlobalNewHeader isShowLine title="Không có nút nào" />
      <GlobalNewHeader
        title="Một tiêu đề rất dài được viết thành hai dòng, và không dòng nào tràn ra ngoài"
        iconLeft={<Icon name="arrow-left" />}
      />
      <GlobalNewHeader
        title="Nền tối"
        titleStyle={{ color: CommonColors.white }}
        iconLeft={<Icon name="arrow-left" color={CommonColors.white} />}
        containerStyle={{ backgroundColor: CommonColors.blue1 }}
      />
      <Text style={{ textAlign: 'center' }}>Vừa bấm: {last}</Text>
      <GlobalButton
        isLinear
        text={isBlocked ? 'Mở nút bên phải' : 'Khoá nút bên phải'}
        onPress={block}
        containerStyle={{ alignSelf: 'center' }}
      />
    </View>
  );
}
