import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { _registerNotify } from '#/features/account/notifications/register';
import { useLeaveOnce } from '#/hooks/leave-once';
import { Image } from '#/platform/drawing/image';
import { replace } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

/** Offers to notify learners when they are about to fall into a lower league. */
function NotificationLeaderboardScreen() {
  const handleShowLeaderboard = () => replace(SCREEN_NAME.WEEKLY_CHART_SCREEN);
  const leave = useLeaveOnce(async (mayWarn: boolean) => {
    if (mayWarn && !(await _registerNotify())) return false;
    return handleShowLeaderboard();
  });

  return (
    <View style={styles.screen}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Image source={Pictures.img_bell} contentFit="contain" style={styles.picture} aria-hidden />
        <Text accessibilityRole="header" size={22} weight="bold" style={styles.title}>
          Nhận thông báo nếu thứ hạng của bạn bị đe dọa?
        </Text>
        <Text size={16} style={styles.text}>
          Bật thông báo và chúng mình sẽ báo cho bạn nếu bạn rơi vào nhóm xuống hạng
        </Text>
      </ScrollView>
      <View style={styles.footer}>
        <GlobalButton
          isLinear
          useShadow
          text="Bật thông báo"
          containerStyle={styles.button}
          onPress={() => leave(true)}
        />
        <GlobalButton
          text="Để sau"
          containerStyle={[styles.button, styles.later]}
          textStyle={styles.laterText}
          onPress={() => leave(false)}
        />
      </View>
    </View>
  );
}

export default screen('NOTI_LEADERBOARD_SCREEN', NotificationLeaderboardScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: ratioW(24),
    paddingTop: ratioH(60),
  },
  picture: { width: ratioW(375), height: ratioW(261) },
  title: { marginTop: ratioW(20), lineHeight: ratioW(32), textAlign: 'center' },
  text: {
    marginTop: ratioW(12),
    lineHeight: ratioW(26),
    textAlign: 'center',
    color: CommonColors.text2,
  },
  footer: { alignItems: 'center', gap: ratioW(4), marginBottom: ratioH(60) },
  button: { width: ratioW(327) },
  later: { backgroundColor: CommonColors.transparent },
  laterText: { color: CommonColors.text2 },
});
