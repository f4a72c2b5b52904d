import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Loading } from '#/components/loaders/Loading';
import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';
import { useGoHome } from '#/features/course/retention/hand-over';
import {
  postRetentionScreenInteraction,
  saveRetentionSummary,
} from '#/features/course/retention/requests';
import type { ReturnFlowParams } from '#/features/course/retention/route-params';
import { TalkingTrackingBox } from '#/features/course/retention/talking-time/TalkingTrackingBox';
import { useSeenRecord, useVisit } from '#/features/course/retention/visit';
import { useSummary, useWayOn } from '#/features/course/retention/way-on';
import { LiquidComponent } from '#/features/profile/daily-profile/gauges/LiquidComponent';
import { OpenMouthComponent } from '#/features/profile/daily-profile/gauges/OpenMouthComponent';
import { UserHeader } from '#/features/profile/daily-profile/header/UserHeader';
import { useBackPress } from '#/hooks/back-press';
import { trackPress } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { IpaSoundsComponent } from './IpaSoundsComponent';

const SCREEN = 'report_study';

/**
 * The daily report, which opens from a message in a bottle on the screen before. It shows how much the
 * learner has spoken and studied, and which sounds they should practise.
 */
function DailyReportScreen(params: ReturnFlowParams) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { retentionSummaryBottle } = useSummary();
  const report = retentionSummaryBottle ?? {};
  const [isUploading, setUploading] = useState(false);
  const { onGoHome } = useGoHome();
  const leave = useWayOn(params);
  useBackPress(leave);
  const { paddingBottom } = useSafeAreaPadding();

  useVisit(SCREEN, 'engagement_time_msec_report_study');
  useSeenRecord(retentionSummaryBottle);

  const [recordOpening] = useRequest(postRetentionScreenInteraction);
  const open = useEffectEvent(() =>
    recordOpening({
      data: { screen_type: 'RETENTION_SUMMARY_BOTTLE' },
      // Leads home, unless the learner has opened a sound's lesson above the report meanwhile.
      onFail: () => navigation.isFocused() && onGoHome(),
    }),
  );
  useEffect(() => {
    open();
    return () => void dispatch(saveRetentionSummary({ data: null }));
  }, [dispatch]);

  return (
    <View style={styles.screen}>
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom }}
      >
        <UserHeader
          isFromProfile={false}
          title={report.title}
          date={report.date}
          setLoading={setUploading}
          onClose={() => {
            trackPress(SCREEN, 'report_exit');
            leave();
          }}
        />
        <OpenMouthComponent data={report.summary_speak_count_data} />
        <LiquidComponent data={report.cumulative_retention} />
        <TalkingTrackingBox
          showProfileMode
          trackingData={report.weekly_progress}
          fromScreenName={SCREEN_NAME.DAILY_REPORT_SCREEN}
          style={styles.week}
        />
        <IpaSoundsComponent good={report.good_ipa} bad={report.bad_ipa} onNext={params.onNext} />
      </ScrollView>
      {isUploading && <Loading />}
    </View>
  );
}

export default screen(SCREEN_NAME.DAILY_REPORT_SCREEN, DailyReportScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white1 },
  // Adds to the gauges' margin, which is smaller than the usual space between cards.
  week: { alignSelf: 'center', marginTop: ratioW(10) },
});
