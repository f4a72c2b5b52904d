import { useRef, useState } from 'react';
import { View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { CommonSize } from '#/theme/sizes';

import { GlobalButton } from '../buttons/GlobalButton';
import { Icon } from '../graphics/Icon';
import { Text } from '../Text';
import { GlobalHeader, type GlobalHeaderHandle } from './GlobalHeader';

export default function GlobalHeaderDemo() {
  const header = useRef<GlobalHeaderHandle>(null);
  const [isBlocked, setBlocked] = useState(false);
  const [last, setLast] = useState('chưa bấm');

  const block = () => {
    header.current?.handleChangeDisableButtonRight(!isBlocked);
    setBlocked(!isBlocked);
  };

  return (
    <View style={{ width: CommonSize.srcWidth, alignSelf: 'center', gap: 16 }}>
      <GlobalHeader
        ref={header}
        title="Luyện nghe"
        iconLeft={<Icon name="x" />}
        onPressLeft={() => setLast('bên trái')}
        iconRight={<Icon name="flag" />}
        labelRight="Báo lỗi"
        onPressRight={() => setLast('bên phải')}
        isShowLine
      />
      <GlobalHeader
        title="Một tiêu đề rất dài vẫn nằm giữa màn hình"
        numberOfLines={1}
        iconLeft={<Icon name="left" />}
      />
      <GlobalHeader
        title="Danh sách"
        iconLeft={<Icon name="left" />}
        isShowButtonRight
        textButton="Nâng cấp"
        onPressButtonRight={() => setLast('nâng cấp')}
      />
      <GlobalHeader
        iconLeft={<Icon name="x" />}
        renderChangeStatus={() => <Text style={{ marginRight: 8 }}>3 / 10</Text>}
        iconRight={<Icon name="settings" />}
        labelRight="Cài đặt"
      />
      <GlobalHeader
        title="Không có kết nối internet"
        titleStyle={{ color: CommonColors.white }}
        containerStyle={{ backgroundColor: CommonColors.red6 }}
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
