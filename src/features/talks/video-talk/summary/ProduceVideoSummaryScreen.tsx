import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { handleRatingApp } from '#/features/feedback/ratings/prompt';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { newEventLog, trackingScreen } from '#/services/tracking';
import { AppConfig } from '#/theme/app-config';
import { CommonColors } from '#/theme/colors';

import type { VideoSummaryParams } from '../route-params';
import { BodyOnboardConversation } from './BodyOnboardConversation';
import { SummaryBody } from './SummaryBody';
import { useClose } from './use-close';
import { useTalkSummary } from './use-talk-summary';

/** The summary after a lesson's talk with a filmed character. */
function Summary(talk: VideoSummaryParams) {
  const { lesson_detail_id, isOnboardFlow = false, handleNext } = talk;
  const { summary, isLoading, load } = useTalkSummary(talk, isOnboardFlow);
  const close = useClose(talk);
  useBlockBack();

  const begin = useEffectEvent(() => {
    trackingScreen(AppConfig.screen.video_produce_summary);
    if (!isOnboardFlow) handleRatingApp();
    else if (lesson_detail_id && typeof lesson_detail_id === 'string')
      newEventLog(lesson_detail_id);
  });
  useEffect(() => begin(), []);

  const goOn = useLeaveOnce(() => {
    leaveScreen();
    handleNext?.();
  });

  if (!summary) {
    return (
      <View style={styles.screen}>
        <ScreenContent
          isLoading={isLoading}
          isFailed
          onReload={load}
          onLeave={isOnboardFlow ? goOn : close}
        />
      </View>
    );
  }
  return (
    <ScreenContent>
      {isOnboardFlow ? (
        <BodyOnboardConversation data={summary} onNext={goOn} />
      ) : (
        <SummaryBody talk={talk} summary={summary} />
      )}
    </ScreenContent>
  );
}

export default screen(SCREEN_NAME.PRODUCE_VIDEO_SUMMARY_SCREEN, Summary, ['lesson_detail_id']);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: CommonColors.white } });
