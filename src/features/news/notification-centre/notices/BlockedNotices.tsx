/*
 * Reads the notification permission once on mounting, and shows a window at the top of the screen
 * if the answer is 'blocked'. The answer only asks for the window: `useTurn` works out from
 * `isBlocked` whether it is visible. Both buttons and a press outside clear that same flag, and
 * only a new mount reads the permission again.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { useTurn } from '#/components/windows/turns';
import { _registerNotify } from '#/features/account/notifications/register';
import { readNotificationPermission } from '#/platform/push/notification-permission';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

/** Tells learners that their phone blocks the app's notifications, and leads to its settings. */
export function BlockedNotices() {
  const [isBlocked, setBlocked] = useState(false);
  const isVisible = useTurn(isBlocked);
  // Takes the place of the card's own `padding` at the top edge only, because `paddingTop` wins
  // over `padding`.
  const paddingTop = useNavPadding() + ratioW(20);

  useEffect(() => {
    // A failed read leaves `isBlocked` false, so the learner sees nothing and no rejection goes
    // unhandled. Other statuses, such as 'denied', keep the window closed as well.
    readNotificationPermission().then(
      (status) => setBlocked(status === 'blocked'),
      () => {},
    );
  }, []);

  const hide = () => setBlocked(false);

  // Clears the flag first, so the window needn't wait for the registration, whose promise is not
  // awaited.
  function turnOn() {
    hide();
    void _registerNotify();
  }

  return (
    <ModalWindow isVisible={isVisible} place="top" onPressOutside={hide}>
      <View style={[styles.card, { paddingTop }]}>
        <Text role="heading" size={20} weight="semibold" style={styles.title}>
          Bật thông báo
        </Text>
        <Text size={15} style={styles.text}>
          Bật thông báo để không bỏ lỡ bất kì thông tin nào của chúng mình nhé
        </Text>
        <View style={styles.buttons}>
          <GlobalButton
            text="Để sau"
            textStyle={styles.later}
            containerStyle={styles.button}
            onPress={hide}
          />
          <GlobalButton isLinear text="Bật ngay" containerStyle={styles.button} onPress={turnOn} />
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: ratioW(8),
    padding: ratioW(20),
    borderBottomLeftRadius: ratioW(20),
    borderBottomRightRadius: ratioW(20),
    backgroundColor: CommonColors.white,
  },
  title: { textAlign: 'center', color: CommonColors.text1 },
  text: { lineHeight: ratioW(22), textAlign: 'center', color: CommonColors.text2 },
  buttons: { flexDirection: 'row', gap: ratioW(12), marginTop: ratioW(12) },
  button: { flex: 1, width: 'auto' },
  later: { color: CommonColors.gray4 },
});
