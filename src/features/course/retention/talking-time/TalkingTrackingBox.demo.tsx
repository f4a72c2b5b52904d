/*
 * Shows the tracking box with made-up study times and switches it between the day and the week.
 * One state value picks both the record and the layout, and the box's own button and the one below
 * it flip the same value.
 */
import { useState } from 'react';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';

import { TalkingTrackingBox } from './TalkingTrackingBox';

const WEEK = ['T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'CN'];

/**
 * Takes minutes: record(2, 6) goes from 2 to 6 of 10, while record(0, 10) reaches the target
 * exactly. T2 to T4 count as completed.
 */
const record = (previous: number, current: number) => ({
  target_title: 'Mục tiêu hôm nay',
  target_subtitle: `Bạn đã nói ${current} phút`,
  previous_cumulative_learn_time: previous,
  current_cumulative_learn_time: current,
  daily_learn_time_target: 10,
  progress: WEEK.map((week_day, index) => ({ week_day, is_completed: index < 3 })),
});

/** The box as it appears after a lesson: first the day, then the week. */
export default function TalkingTrackingBoxDemo() {
  const [isWeek, setWeek] = useState(false);
  return (
    <>
      <TalkingTrackingBox
        isShowContinueBtn
        trackingData={isWeek ? record(0, 10) : record(2, 6)}
        showWeekTarget={isWeek}
        fromScreenName={SCREEN_NAME.STUDY_TIME_COUNTER_SCREEN}
        onGoSetGoal={() => setWeek(!isWeek)}
      />
      <GlobalButton isLinear text="Ngày / tuần" onPress={() => setWeek(!isWeek)} />
    </>
  );
}
