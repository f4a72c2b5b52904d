import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { SCREEN_NAME } from '#/constants/route-names';
import { useProfileReload } from '#/features/account/accounts/use-profile-reload';
import { useStatistic } from '#/features/account/accounts/use-statistic';
import { TalkingTrackingBox } from '#/features/course/retention/talking-time/TalkingTrackingBox';
import { ButtonTest } from '#/features/tests/certificates/ButtonTest';
import { trackingScreen } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { LiquidComponent } from './gauges/LiquidComponent';
import { OpenMouthComponent } from './gauges/OpenMouthComponent';
import { UserBanner } from './header/UserBanner';
import { UserHeader } from './header/UserHeader';
import { StaticIpaComponent } from './sounds/StaticIpaComponent';

/**
 * One of the two versions of the Profile tab. It shows how much the learner has talked, and how much they
 * have improved.
 */
export default function NewProfileScreen() {
  const title = useStatistic('title');
  const date = useStatistic('date');
  const summary = useStatistic('user_daily_summary');
  const week = useStatistic('weekly_progress');
  const speaking = useStatistic('summary_speak_count_data');
  const sounds = useStatistic('learn_ipa_data');
  const studied = useStatistic('cumulative_retention');
  const hasTests = useStatistic('is_show_test_level_entry');

  const { load } = useProfileReload();
  const open = useEffectEvent(() => {
    trackingScreen('tab_profile');
    load();
  });
  useEffect(() => open(), []);

  return (
    <ScrollView
      nestedScrollEnabled={false}
      style={styles.screen}
      contentContainerStyle={styles.content}
    >
      <UserHeader title={title} date={date} />
      <UserBanner data={summary} />
      {week && (
        <TalkingTrackingBox
          showProfileMode
          trackingData={week}
          fromScreenName={SCREEN_NAME.PROFILE_SCREEN}
          style={styles.week}
        />
      )}
      <OpenMouthComponent data={speaking} />
      <StaticIpaComponent data={sounds} />
      <LiquidComponent data={studied} />
      {hasTests && <ButtonTest />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white1 },
  content: { paddingBottom: ratioW(120) },
  week: { alignSelf: 'center' },
});
