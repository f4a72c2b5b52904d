import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import type { WeeklyLearnTimeProgress } from '#/features/account/accounts/store/statistic';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { LearnButton } from '../components/LearnButton';
import { useGoHome } from '../hand-over';
import { FlyingStar, GoldStar, WeekRow } from './Stars';
import { dayIndex, readTalkingTime } from './talking-time';
import { TimeBar } from './TimeBar';

interface Props {
  trackingData?: WeeklyLearnTimeProgress;
  /** Shows the days of the week. If today's target is met, a star flies to today's place among them. */
  showWeekTarget?: boolean;
  /** A quieter look, for a card among others. It always shows the week. */
  showProfileMode?: boolean;
  animation?: boolean;
  delayTime?: number;
  animationTime?: number;
  onAnimationFinish?: () => void;
  isShowContinueBtn?: boolean;
  onGoSetGoal?: () => void;
  /** The screen that shows the box. It decides which button the box has, if any. */
  fromScreenName?: string;
  style?: StyleProp<ViewStyle>;
}

/** Milliseconds until the way on appears, counted from when the box opens or switches to the week. */
const CONTINUE_AFTER = 2000;

/**
 * How long the learner has studied today (not only talked), compared with the day's target, and on which
 * days of the week they have met it.
 */
export function TalkingTrackingBox({
  trackingData = {},
  showWeekTarget = true,
  showProfileMode = false,
  animation = true,
  delayTime = 500,
  animationTime = 800,
  onAnimationFinish = () => {},
  isShowContinueBtn = false,
  onGoSetGoal = () => {},
  fromScreenName = '',
  style,
}: Props) {
  const { target_title = '', target_subtitle = '', progress: days = [] } = trackingData;
  const { from, to, added } = readTalkingTime(trackingData);
  const hasWeek = showWeekTarget || showProfileMode;
  const todayIndex = dayIndex();
  const today = useRef<View>(null);
  const [isAnimated, setAnimated] = useState(false);
  const [canContinue, setCanContinue] = useState(false);
  const { onGoHome } = useGoHome();

  useEffect(() => {
    const timer = setTimeout(setCanContinue, CONTINUE_AFTER, isShowContinueBtn);
    return () => clearTimeout(timer);
  }, [isShowContinueBtn, hasWeek]);

  const isFlying = showWeekTarget && to === 100 && todayIndex < days.length;
  return (
    <View style={[styles.card, style]}>
      <Text size={12} weight="medium" style={styles.title}>
        {target_title}
      </Text>
      <Text size={showProfileMode ? 16 : 24} weight="semibold" style={styles.subtitle}>
        {target_subtitle}
      </Text>
      <TimeBar
        from={from}
        to={to}
        added={showProfileMode ? 0 : added}
        animation={animation}
        delayTime={delayTime}
        animationTime={animationTime}
        onAnimationFinish={() => {
          setAnimated(true);
          onAnimationFinish();
        }}
      >
        {isFlying ? <FlyingStar today={today} /> : <GoldStar />}
      </TimeBar>
      {hasWeek && <WeekRow days={days} todayIndex={todayIndex} today={today} />}
      {fromScreenName === SCREEN_NAME.STUDY_TIME_COUNTER_SCREEN && isAnimated && canContinue && (
        <GlobalButton
          isLinear
          borderRadius={16}
          text={hasWeek ? 'Tiếp tục' : 'Tiếp tục học'}
          onPress={onGoSetGoal}
        />
      )}
      {showProfileMode && fromScreenName === SCREEN_NAME.DAILY_REPORT_SCREEN && (
        <LearnButton text="Học tiếp ở Learn để tiến bộ hơn" onPress={onGoHome} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: ratioW(343),
    alignItems: 'center',
    gap: ratioH(12),
    padding: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  title: { textAlign: 'center', color: CommonColors.jade_green },
  subtitle: { textAlign: 'center', color: CommonColors.text9 },
});
