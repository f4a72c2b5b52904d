import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { AnimationRegistry } from '#/assets/animations';
import { Scene } from '#/components/graphics/Scene';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import type { DailySummary, WeeklySummary } from '#/features/course/retention/records';
import { postRetentionScreenInteraction } from '#/features/course/retention/requests';
import type { ReturnFlowParams } from '#/features/course/retention/route-params';
import { TalkingTrackingBox } from '#/features/course/retention/talking-time/TalkingTrackingBox';
import { useSeenRecord, useVisit } from '#/features/course/retention/visit';
import { NothingToShow, useSummary, useWayOn } from '#/features/course/retention/way-on';
import { useBackPress } from '#/hooks/back-press';
import { trackPress } from '#/services/tracking';
import { ratioH, ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

/**
 * The distance from the top of the study-time card to the bottom of the screen, in points of the design. The
 * design is 812 points high.
 */
const CARD_ROOM = 468;
/**
 * How far the drawing is moved down on a short screen, in points. Otherwise the heading would cover Quibo.
 */
const SUNK = Math.max(0, ratioW(CARD_ROOM) - ratioH(CARD_ROOM));

/**
 * Shows how long the learner has studied today, compared with the day's goal. Once the goal is met, it shows
 * the week.
 */
function StudyTimeCounterScreen(params: ReturnFlowParams) {
  const { dailyRetentionSummary: day, weeklySummaryBottle: week } = useSummary();
  return day ? <Counter {...params} day={day} week={week} /> : <NothingToShow {...params} />;
}

export default screen(SCREEN_NAME.STUDY_TIME_COUNTER_SCREEN, StudyTimeCounterScreen);

interface Props extends ReturnFlowParams {
  day: DailySummary;
  week: WeeklySummary | null;
}

function Counter({ day, week, ...params }: Props) {
  const dispatch = useDispatch();
  const isReached = day.status === 'COMPLETED';
  const [hasBarMoved, setBarMoved] = useState(false);
  const [isPlayed, setPlayed] = useState(false);
  // Whether to show the week instead of the day. `isPlayed` alone isn't enough, because it becomes true at
  // once if the drawing can't be loaded.
  const isWeek = isReached && hasBarMoved && isPlayed;

  useSeenRecord(isReached ? week : day);
  useVisit(
    isWeek ? 'week_goal_progress' : 'daily_goal_progress',
    isWeek ? 'engagement_time_msec_week_goal' : 'engagement_time_msec_daily_goal',
  );
  useEffect(() => {
    if (isWeek) {
      dispatch(
        postRetentionScreenInteraction({ data: { screen_type: 'WEEKLY_RETENTION_SUMMARY' } }),
      );
    }
  }, [dispatch, isWeek]);

  const leave = useWayOn(params, ['returnGoal', 'retentionSummaryBottle']);
  // The back button leads on as well, because the finished lesson may still be open beneath this screen.
  useBackPress(leave);
  function onGoSetGoal() {
    trackPress('week_goal_progress', 'cf_week_goal');
    leave();
  }
  const top = useNavPadding();

  return (
    <View style={styles.screen}>
      <Scene
        source={isReached ? AnimationRegistry.goal_reached : AnimationRegistry.goal_open}
        ground="#E9E0FA"
        sunk={SUNK}
        loop={false}
        autoPlay={!isReached || hasBarMoved}
        onFinish={() => setPlayed(true)}
      />
      {/* The drawing plays a second time when the bar has moved. */}
      {!isReached && hasBarMoved && isPlayed && (
        <Scene source={AnimationRegistry.goal_open} sunk={SUNK} loop={false} />
      )}
      <View style={[styles.heading, { paddingTop: top + ratioW(26) }]}>
        <Text accessibilityRole="header" size={24} weight="semibold" style={styles.title}>
          {isReached ? day.congratulation_title : day.description}
        </Text>
        {isReached && (
          <Text size={16} style={styles.title}>
            {day.congratulation_subtitle}
          </Text>
        )}
      </View>
      <TalkingTrackingBox
        trackingData={isWeek ? (week ?? undefined) : day}
        showWeekTarget={isWeek}
        isShowContinueBtn={!isReached || isWeek}
        fromScreenName={SCREEN_NAME.STUDY_TIME_COUNTER_SCREEN}
        style={[styles.box, { top: top + ratioH(812 - CARD_ROOM) }]}
        onAnimationFinish={() => setBarMoved(true)}
        onGoSetGoal={onGoSetGoal}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center' },
  heading: { width: ratioW(327), gap: ratioW(8) },
  title: { textAlign: 'center' },
  box: { position: 'absolute' },
});
