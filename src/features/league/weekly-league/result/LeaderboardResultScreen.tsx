import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { Confetti } from '#/features/lessons/lesson-results/components/FeastPicture';
import { PopIn } from '#/features/lessons/lesson-results/components/PopIn';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { useLeaveOnce } from '#/hooks/leave-once';
import { Image } from '#/platform/drawing/image';
import { navigate, replace, type ParamsOf } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { PopupShare } from '../share/PopupShare';
import { ShareButton } from '../share/ShareButton';

type Params = ParamsOf<typeof SCREEN_NAME.LEADERBOARD_RESULT_SCREEN>;

/** Shows the result of the learner's last week, and the league that they are in now. */
function LeaderboardResultScreen(params: Params & Required<Pick<Params, 'move_rank_popup'>>) {
  const { rank_badge, popup_type, content = {} } = params.move_rank_popup;
  const isClimb = popup_type === 'POPUP_STATUS_UP_RANK';
  const hasAllowed = useSelector(({ user }) => user.isAllowNotification);
  const [isSharing, setSharing] = useState(false);

  useEffect(() => trackingScreen(SCREEN_TRACKING.LEADERBOARD_RESULT_SCREEN), []);

  const goOn = useLeaveOnce(() =>
    // Learners who haven't gone up may fall next time, so they are offered notifications.
    hasAllowed || isClimb
      ? navigate(SCREEN_NAME.WEEKLY_CHART_SCREEN)
      : replace(SCREEN_NAME.NOTI_LEADERBOARD_SCREEN),
  );

  return (
    <View style={styles.screen}>
      {isClimb && <Confetti />}
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <PopIn>
          <Image source={rank_badge} contentFit="contain" style={styles.badge} aria-hidden />
        </PopIn>
        <Text accessibilityRole="header" size={24} weight="bold" style={styles.header}>
          {content.header}
        </Text>
        {content.descriptions?.map((line, place) => (
          <Text key={place} size={16} style={styles.line}>
            {line}
          </Text>
        ))}
      </ScrollView>
      <View style={styles.footer}>
        <ResultFooter
          text="Tiếp tục"
          beside={isClimb && <ShareButton onShare={() => setSharing(true)} />}
          onPress={goOn}
        />
      </View>
      {isClimb && (
        <PopupShare isVisible={isSharing} onClose={() => setSharing(false)} data={params} />
      )}
    </View>
  );
}

export default screen('LEADERBOARD_RESULT_SCREEN', LeaderboardResultScreen, ['move_rank_popup']);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: ratioW(24),
    paddingTop: ratioH(80),
  },
  badge: { width: ratioW(220), height: ratioW(220) },
  header: {
    marginTop: ratioW(24),
    marginBottom: ratioW(8),
    lineHeight: ratioW(34),
    textAlign: 'center',
  },
  line: { lineHeight: ratioW(26), textAlign: 'center', color: CommonColors.text2 },
  footer: { marginBottom: ratioH(60) },
});
