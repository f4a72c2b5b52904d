/*
 * Asks whether the learner wants reminders, tells the server the result and leads on. Agreeing
 * first waits for the system's permission, while declining or going back answers false at once.
 * All these ways end in `answer`, which lets only the first of them through.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { PaleButton } from '#/components/buttons/PaleButton';
import { Gradient } from '#/components/graphics/Gradient';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { _registerNotify } from '#/features/account/notifications/register';
import { postRetentionScreenInteraction } from '#/features/course/retention/requests';
import type { ReturnFlowParams } from '#/features/course/retention/route-params';
import { useWayOn } from '#/features/course/retention/way-on';
import { useBackPress } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

/** Offers notifications that remind the learner to come back. */
function NotificationScreen(params: ReturnFlowParams) {
  const dispatch = useDispatch();
  // Drives only the loading state of the button for agreeing. The other button and the back action
  // still work meanwhile, so the learner isn't stuck while the system asks.
  const [isAsking, setAsking] = useState(false);
  // The parameters carry the `onNext` that the goal screen passes when it is replaced by this one.
  const goOn = useWayOn(params);

  // Declining during the system's request produces two answers, false and later the system's
  // reply. The hook drops the second, so the server keeps the false and the learner is led on
  // once.
  const answer = useLeaveOnce((is_enable_noti: boolean) => {
    const data = { screen_type: 'RETENTION_ENABLE_NOTIFICATION', is_enable_noti };
    // The request isn't awaited, so a slow server doesn't hold up the learner.
    dispatch(postRetentionScreenInteraction({ data }));
    goOn();
  });
  const onLater = () => answer(false);
  // Going back counts as declining, so the server gets an answer in this case too.
  useBackPress(onLater);

  async function onAgree() {
    setAsking(true);
    // The result is what the system allowed and not what the learner pressed: agreeing here and
    // then refusing in the system's dialog sends false.
    const isAllowed = await _registerNotify();
    setAsking(false);
    answer(isAllowed);
  }

  // The two buttons lie at a fixed distance from the bottom, independent of the length of the
  // texts above them.
  return (
    <Gradient colors={['#D9ECFF', '#F6FBFF', CommonColors.white]} angle={180} style={styles.screen}>
      <Image source={Pictures.img_bell} resizeMode="contain" style={styles.bell} aria-hidden />
      <Text accessibilityRole="header" size={24} weight="bold" style={styles.title}>
        Quên vào học tiếng Anh?
      </Text>
      <Text size={16} style={styles.text}>
        Chúng mình sẽ gửi thông báo nhắc bạn quay lại học nha!
      </Text>
      <View style={styles.buttons}>
        <PaleButton isGrey text="Để sau" containerStyle={styles.button} onPress={onLater} />
        <GlobalButton
          isLinear
          text="Bật thông báo"
          isLoading={isAsking}
          containerStyle={styles.button}
          wrapBtn={styles.fill}
          onPress={() => void onAgree()}
        />
      </View>
    </Gradient>
  );
}

export default screen(SCREEN_NAME.RENTENTION_NOTIFICATION_SCREEN, NotificationScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center' },
  bell: { width: '100%', height: ratioW(261), marginTop: ratioH(145) },
  title: { marginTop: ratioH(24), lineHeight: ratioW(32), color: CommonColors.text9 },
  text: {
    width: ratioW(290),
    marginTop: ratioH(8),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.text10,
  },
  buttons: { position: 'absolute', bottom: ratioH(54), flexDirection: 'row', gap: ratioW(16) },
  button: { width: ratioW(157) },
  fill: { paddingHorizontal: ratioW(8) },
});
