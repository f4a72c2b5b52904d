import { useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { modalLogout } from '#/components/overlay-refs';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    modalLogout: { onShow: (message?: string) => void };
  }
}

const DEFAULT_NOTICE =
  'Có một thiết bị lạ vừa đăng nhập vào tài khoản của em. Nếu không phải là em, thì em hãy nhanh chóng đăng nhập lại và đổi mật khẩu ngay nhé.\n\nFrom Admin The Lumora';

/** Tells the learner that the server has signed them out on this device. */
export default function ModalLogout() {
  const [isVisible, setVisible] = useState(false);
  const [notice, setNotice] = useState(DEFAULT_NOTICE);
  const hide = () => setVisible(false);

  useImperativeHandle(modalLogout, () => ({
    onShow(message) {
      if (message) setNotice(message);
      setVisible(true);
    },
  }));

  return (
    <ModalWindow isVisible={isVisible} onPressOutside={hide}>
      <View style={styles.card}>
        <ScrollView style={styles.content} bounces={false} showsVerticalScrollIndicator={false}>
          <Text size={16} weight="semibold" style={styles.text}>
            {'😲'.repeat(10)}
            {'\n'}
            {notice}
          </Text>
        </ScrollView>
        <GlobalButton
          isLinear
          useShadow
          text="Ok, tớ hiểu rồi"
          containerStyle={styles.button}
          onPress={hide}
        />
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    marginHorizontal: ratioW(24),
    marginVertical: ratioH(24),
    padding: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  content: { flexGrow: 0, flexShrink: 1 },
  text: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.text1 },
  button: { width: '100%', marginTop: ratioH(20) },
});
