import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { GlobalButton } from '../buttons/GlobalButton';
import { Text } from '../Text';
import { ModalWindow } from './ModalWindow';

const KINDS = {
  'Giữa màn hình': {},
  'Từ cạnh dưới': { place: 'bottom' },
  'Từ cạnh trên': { place: 'top' },
  'Mờ dần': { animation: 'fade', backdropColor: CommonColors.blue1, backdropOpacity: 0.8 },
} as const;
type Kind = keyof typeof KINDS;

export default function ModalWindowDemo() {
  const [kind, setKind] = useState<Kind>('Giữa màn hình');
  const [open, setOpen] = useState(0);
  const [hidden, setHidden] = useState(0);
  const close = () => setOpen(open - 1);

  return (
    <>
      <Text>Đã ẩn {hidden} lần</Text>
      {(Object.keys(KINDS) as Kind[]).map((name) => (
        <GlobalButton
          key={name}
          isLinear
          text={name}
          onPress={() => {
            setKind(name);
            setOpen(1);
          }}
        />
      ))}
      <ModalWindow
        {...KINDS[kind]}
        isVisible={open > 0}
        onPressOutside={close}
        onHidden={() => setHidden(hidden + 1)}
      >
        <View style={styles.card}>
          <Text>{kind}</Text>
          <GlobalButton isLinear text="Mở thêm" onPress={() => setOpen(2)} />
          <GlobalButton isLinear text="Đóng cửa sổ" onPress={close} />
        </View>
      </ModalWindow>
      <ModalWindow isVisible={open > 1} onPressOutside={close}>
        <View style={[styles.card, styles.second]}>
          <Text>Cửa sổ mở sau nằm trên</Text>
          <GlobalButton isLinear text="Đóng cửa sổ" onPress={close} />
        </View>
      </ModalWindow>
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: ratioW(16),
    padding: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  second: { margin: ratioW(12), borderRadius: ratioW(16) },
});
