import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { Text } from '#/components/Text';
import { GESTURE, WIDGET } from '#/constants/tracking';
import type { GoalOption } from '#/features/course/retention/records';
import { useLeadOn } from '#/hooks/lead-on';
import { useTimers } from '#/hooks/timers';
import { useScreenAudio } from '#/media/global-audio';
import { trackingData, trackingScreen, trackingUserEngagement } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { SwipeToStart } from './SwipeToStart';

const SCREEN = 'reten_goal_remind';
/** How many swipes it takes to promise a goal. */
const TIMES = 3;

interface Props {
  goal: GoalOption;
  /** Milliseconds from a swipe until it counts. */
  countAfter?: number;
  /** How long `onDone` waits after the last swipe has counted, in milliseconds. */
  leaveAfter?: number;
  onSwipe: () => void;
  onDone: () => void;
}

/** The learner swipes three times, as a promise to keep the goal. */
export function SwipeBox({ goal, countAfter = 1000, leaveAfter = 1000, onSwipe, onDone }: Props) {
  const [count, setCount] = useState(0);
  const [isSwiped, setSwiped] = useState(false);
  const [isDone, setDone] = useState(false);
  const after = useTimers();
  const play = useScreenAudio();
  useLeadOn(isDone, onDone);

  /** When the box appeared or the latest swipe counted. Analytics get the time since then. */
  const since = useRef(0);
  useEffect(() => {
    since.current = Date.now();
    trackingScreen(SCREEN);
    return () =>
      trackingUserEngagement({ engagement_time_goal_remind: Date.now() - since.current });
  }, []);

  function swipe() {
    const engagement_time_goal_remind = Date.now() - since.current;
    setSwiped(true);
    onSwipe();
    trackingData({
      screen_name: SCREEN,
      gesture: GESTURE.SWIPE,
      widget_type: WIDGET.BUTTON,
      widget_name: 'remind_goal',
    });
    play(Sounds.correct_answer);
    after(countAfter, () => {
      trackingUserEngagement({ engagement_time_goal_remind });
      since.current = Date.now();
      setCount(count + 1);
      if (count + 1 < TIMES) setSwiped(false);
      else after(leaveAfter, () => setDone(true));
    });
  }

  const texts = goal.sliding_description?.[Math.min(count, TIMES - 1)];
  return (
    <>
      <Text size={24} weight="bold" style={styles.goal}>
        {goal.text}
      </Text>
      <SwipeToStart
        text={isSwiped ? texts?.complete : texts?.pending}
        isComplete={isSwiped}
        onSwipeEnd={swipe}
      />
    </>
  );
}

const styles = StyleSheet.create({
  goal: { lineHeight: ratioW(32), textAlign: 'center', color: CommonColors.text9 },
});
