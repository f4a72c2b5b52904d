import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Loading } from '#/components/loaders/Loading';
import { getStatistic } from '#/features/account/accounts/requests/statistics';
import { useProfileReload } from '#/features/account/accounts/use-profile-reload';
import { useStatistic } from '#/features/account/accounts/use-statistic';
import { LeaderboardItem } from '#/features/league/weekly-league/block/LeaderboardItem';
import { BannerLookBack } from '#/features/profile/year-review/entry/BannerLookBack';
import { ButtonTest } from '#/features/tests/certificates/ButtonTest';
import { trackingScreen } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize, useNavPadding } from '#/theme/sizes';

import { Infor } from '../components/Infor';
import { Details } from '../details/Details';
import { Progress } from '../progress/Progress';
import { ProgressV2 } from '../progress/ProgressV2';

/** Who the learner is, and how far they have come. */
export default function ProfileScreen() {
  const [isLoading, setLoading] = useState(false);
  const level = useStatistic('level_progress');
  const hasTests = useStatistic('is_show_test_level_entry');
  const hasLeague = !!useStatistic('leaderboard_info');
  const paddingTop = useNavPadding();

  useFreshNumbers();
  useEffect(() => trackingScreen('tab_profile'), []);

  return (
    <Gradient colors={[CommonColors.white, CommonColors.white1]} angle={180} style={styles.screen}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingTop }]}
      >
        <Infor setLoading={setLoading} />
        <BannerLookBack />
        <Progress />
        {level && <ProgressV2 data={level} />}
        {hasTests && <ButtonTest />}
        {hasLeague && <LeaderboardItem />}
        <Details isLoading={isLoading} />
      </ScrollView>
      {isLoading && <Loading />}
    </Gradient>
  );
}

/**
 * Loads the statistics whenever the learner comes to the tab. A press on the open tab reloads the profile as
 * well.
 */
function useFreshNumbers() {
  const isFocused = useIsFocused();
  const { tell } = useProfileReload();
  const [ask] = useRequest(getStatistic);

  const refresh = useEffectEvent(() => ask({ data: {}, onFail: tell }));
  useEffect(() => {
    if (isFocused) refresh();
  }, [isFocused]);
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: CommonSize.bottomTabHeight + ratioW(20) },
});
