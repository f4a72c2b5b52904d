import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { trackingScreen } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { useReply } from '#/store/use-reply';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { requestLeaderboardProfile } from '../requests';
import { LearnerCard } from './LearnerCard';
import { Statistics } from './Statistics';
import { weekOf } from './week';
import { OWN, PARTNER, WeekChart } from './WeekChart';

/**
 * The profile of a learner in the league. Compares their week with that of the learner who has opened the
 * profile.
 */
function ProfileUserOtherScreen({ data }: { data?: { user_id?: number } }) {
  const user_id = data?.user_id ?? 0;
  const isOwn = useSelector(({ user }) => user.profile?.id) === user_id;
  const { paddingBottom } = useSafeAreaPadding();
  const { reply: profile = {}, frame } = useReply(requestLeaderboardProfile, { user_id });
  useEffect(() => trackingScreen(SCREEN_TRACKING.OTHER_USER_LEADERBOARD), []);

  const { partner_scores, user_scores, week_days, statistics } = profile;
  const { partnerTotal, ownTotal, axis } = weekOf(partner_scores, user_scores);

  return (
    <View style={styles.screen}>
      <GlobalHeader
        iconLeft={<Icon name="x" />}
        labelLeft="Đóng"
        onPressLeft={leaveScreen}
        containerStyle={styles.header}
      />
      <ScreenContent {...frame}>
        <ScrollView
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, { paddingBottom: paddingBottom + ratioW(24) }]}
        >
          <LearnerCard profile={profile} />
          <Title text="Tổng kết điểm tuần" />
          <View style={styles.card}>
            {!isOwn && <Total name="User khác" points={partnerTotal} color={PARTNER.line} />}
            <Total name="Bạn" points={ownTotal} color={OWN.line} />
            <WeekChart partner={partner_scores} own={user_scores} axis={axis} days={week_days} />
          </View>
          <Title text="Thống kê" />
          <Statistics statistics={statistics} />
        </ScrollView>
      </ScreenContent>
    </View>
  );
}

export default screen('PROFILE_USER_OTHER_SCREEN', ProfileUserOtherScreen);

const Title = ({ text }: { text: string }) => (
  <Text accessibilityRole="header" size={18} weight="bold" style={styles.title}>
    {text}
  </Text>
);

const Total = ({ name, points, color }: { name: string; points: number; color: string }) => (
  <View accessible style={styles.total}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text size={14} weight="medium" style={[styles.name, { color }]}>
      {name}
    </Text>
    <Text size={14} weight="bold" style={{ color }}>
      {points} KN
    </Text>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.gray16 },
  header: { backgroundColor: CommonColors.gray16 },
  content: { padding: ratioW(16) },
  title: { marginTop: ratioW(24), marginBottom: ratioW(12), lineHeight: ratioW(26) },
  card: {
    gap: ratioW(8),
    padding: ratioW(16),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 12px ${CommonColors.shadow4}`,
  },
  total: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  dot: { width: ratioW(10), height: ratioW(10), borderRadius: ratioW(5) },
  name: { flex: 1 },
});
