import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { PaleButton } from '#/components/buttons/PaleButton';
import { modalRemoveRef } from '#/components/overlay-refs';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

const OF_A_SET = 'Bộ bài học này sẽ được xoá khỏi danh sách của bạn';

/** Asks for confirmation before something is deleted from the lesson sets. */
export function ModalRemove() {
  const [isVisible, setVisible] = useState(false);
  const [text, setText] = useState(OF_A_SET);
  /** The function that deletes. The first press clears it, so that nothing is deleted twice. */
  const removal = useRef<() => void>(undefined);
  const close = () => setVisible(false);

  useImperativeHandle(modalRemoveRef, () => ({
    onShow({ handleNext, title }) {
      removal.current = handleNext;
      setText(title || OF_A_SET);
      setVisible(true);
    },
  }));

  function remove() {
    removal.current?.();
    removal.current = undefined;
    close();
  }

  return (
    <ModalWindow isVisible={isVisible} onPressOutside={close}>
      <View style={styles.card}>
        <Text accessibilityRole="header" size={20} weight="bold" style={styles.heading}>
          Bạn chắc chắn chứ?
        </Text>
        <Text size={16} style={styles.text}>
          {text}
        </Text>
        <View style={styles.buttons}>
          <GlobalButton isLinear text="Xoá" containerStyle={styles.button} onPress={remove} />
          <PaleButton isGrey text="Huỷ" containerStyle={styles.button} onPress={close} />
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    width: ratioW(327),
    alignSelf: 'center',
    padding: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  heading: { lineHeight: ratioW(28), textAlign: 'center' },
  text: {
    marginTop: ratioW(8),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.text8,
  },
  buttons: { flexDirection: 'row', gap: ratioW(12), marginTop: ratioW(24) },
  button: { flex: 1 },
});
