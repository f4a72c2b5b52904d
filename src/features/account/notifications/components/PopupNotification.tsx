/*
 * Shows a bottom sheet that offers to turn on notifications, opened by other code through the
 * `popupNotification` ref. The sheet keeps its own visibility, so whoever opens it gets no result
 * back. Accepting runs `turnOn`, which leaves the permission work to `_registerNotify`; the other
 * button and a press outside the sheet both run `refuse`. Both paths close the sheet before they
 * do anything else.
 */
import { useImperativeHandle, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { popupNotification } from '#/components/overlay-refs';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { HeaderPicture } from '#/features/account/accounts/components/HeaderPicture';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';
import { _registerNotify } from '../register';

/**
 * Merges this popup's handle into the shared interface, so the object given to
 * `useImperativeHandle` below must keep this shape.
 */
declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    popupNotification: { onShow: () => void };
  }
}

const SCREEN = 'pu_noti_learnfeed';

/** Offers reminders to a learner who has just finished a lesson. */
export function PopupNotification() {
  const [isVisible, setVisible] = useState(false);
  const { paddingBottom } = useSafeAreaPadding();
  useImperativeHandle(popupNotification, () => ({ onShow: () => setVisible(true) }));

  async function turnOn() {
    // Closes before the wait, because `_registerNotify` may send the learner to the phone's
    // settings and resolves only when they are back.
    setVisible(false);
    // With `tellsServer: false` the push token is read into `GlobalVariable` but not sent from
    // here. The press is tracked only if permission was granted. A failure also comes back as
    // false, so no catch is needed.
    if (await _registerNotify({ tellsServer: false })) trackPress(SCREEN, 'pu_noti_done');
  }

  function refuse() {
    setVisible(false);
    trackPress(SCREEN, 'pu_noti_later');
  }

  return (
    <ModalWindow
      isVisible={isVisible}
      place="bottom"
      backdropColor={CommonColors.shadowText}
      onPressOutside={refuse}
    >
      <View style={[styles.card, { paddingBottom: paddingBottom + ratioW(12) }]}>
        <HeaderPicture source={Pictures.bg_notification_sheet} height={140} />
        <Image source={Images.reminder} resizeMode="contain" style={styles.avatar} aria-hidden />
        <Text size={22} weight="semibold" style={styles.title}>
          {'Phát âm sai, lời bạn nói\ndễ gây hiểu nhầm'}
        </Text>
        <Text size={15} style={styles.text}>
          {'Bật thông báo để The Lumora nhắc bạn\ncác từ cần chú trọng phát âm?'}
        </Text>
        <GlobalButton isLinear text="Bật thông báo" onPress={() => void turnOn()} />
        <GlobalButton text="Để sau" textStyle={styles.later} onPress={refuse} />
      </View>
    </ModalWindow>
  );
}

/**
 * Also used as the negative top margin of the picture, which pulls it up over the header by its
 * full height. Change the size here, so that both stay equal.
 */
const AVATAR = ratioW(120);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: ratioW(8),
    borderTopLeftRadius: ratioW(20),
    borderTopRightRadius: ratioW(20),
    backgroundColor: CommonColors.white,
  },
  avatar: { width: AVATAR, height: AVATAR, marginTop: -AVATAR, marginBottom: ratioW(4) },
  title: { lineHeight: ratioW(30), textAlign: 'center', color: CommonColors.text1 },
  text: {
    marginBottom: ratioW(16),
    lineHeight: ratioW(22),
    textAlign: 'center',
    color: CommonColors.text2,
  },
  later: { color: CommonColors.gray4 },
});
