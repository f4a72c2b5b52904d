import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { Pagination, type CarouselRef } from 'react-native-reanimated-carousel';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { openLesson } from '#/features/course/learn-feed/open-lesson';
import { updateShowToolTipMission } from '#/features/course/missions/store/actions';
import { useLeaveOnce } from '#/hooks/leave-once';
import { trackPress } from '#/services/tracking';
import { hasUnsent } from '#/store/saves/unsent';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { lookAt } from '../looks';
import { PlanPage, PlanPicture } from '../PlanPage';
import type { LearningEnergyPlan } from '../records';
import { requestChangeLearningPlan } from '../requests';
import { CardCircle } from './CardCircle';
import { PlanCard } from './PlanCard';
import { swipeWay } from './swipe-way';

const track = (widget_name: string, widget_id?: string | number) =>
  trackPress(SCREEN_TRACKING.PLAN_SUGGESTION, widget_name, widget_id);

interface Props {
  greeting?: string;
  plans: LearningEnergyPlan[];
}

/** The plans as a carousel of cards. The page takes the colour of the card in the middle. */
export function PlanChoice({ greeting, plans }: Props) {
  const dispatch = useDispatch();
  const current = plans.findIndex(({ is_current }) => is_current);
  const [first] = useState(Math.max(current, 0));
  const [active, setActive] = useState(first);
  const carousel = useRef<CarouselRef>(null);
  const isByArrow = useRef(false);
  /**
   * Whether `current` may be out of date, because the learner has switched to another plan since these plans
   * were loaded, or because something was still unsent then, which may have been a switch.
   */
  const hasSwitched = useRef(false);
  const progress = useSharedValue(first);
  const look = lookAt(active);

  /**
   * The index of the card that the page itself has brought to the middle. Null once the learner has moved
   * the carousel, because a reload must not move it then.
   */
  const led = useRef<number | null>(first);

  useEffect(() => {
    hasSwitched.current = hasUnsent();
    if (led.current === null) return;
    led.current = Math.max(current, 0);
    carousel.current?.scrollTo({ index: led.current });
  }, [plans, current]);
  // Resets `led` when the learner leaves the screen, so that the current plan is in the middle again after a
  // lesson.
  useFocusEffect(useCallback(() => () => void (led.current = first), [first]));

  function settle(place: number) {
    if (place !== led.current) led.current = null;
    if (!isByArrow.current && place !== active) track('swipe_nav', swipeWay(active, place));
    isByArrow.current = false;
    setActive(place);
  }

  function turn(way: 'L' | 'R') {
    isByArrow.current = true;
    led.current = null;
    if (way === 'L') carousel.current?.prev();
    else carousel.current?.next();
    track('arrow_nav', way);
  }

  /**
   * Starts a plan. Its card needn't be in the middle: the ones that peek in at the sides can be pressed too.
   */
  const start = useLeaveOnce(
    ({ learning_mode, lesson_data = {} }: LearningEnergyPlan, place: number) => {
      if (place !== current || hasSwitched.current) {
        hasSwitched.current = true;
        dispatch(requestChangeLearningPlan({ data: { learning_mode }, thing: 'plan' }));
      }
      track('plan_start', place + 1);
      const plan = { fromLearningPlan: true };
      if (!openLesson(lesson_data, { how: 'push', isPracticeAlone: true, plan })) return false;
      dispatch(updateShowToolTipMission({ data: { showToolTipMission: true } }));
      return true;
    },
  );

  return (
    <PlanPage color={look.color} onClose={() => track('plan_suggestion_exit')}>
      <PlanPicture look={look} />
      <Text accessibilityRole="header" size={20} weight="bold" style={styles.greeting}>
        {greeting}
      </Text>
      <CardCircle
        ref={carousel}
        cards={plans}
        first={first}
        progress={progress}
        onSettle={settle}
        renderCard={(plan, place) => (
          <PlanCard plan={plan} isActive={place === active} onStart={() => start(plan, place)} />
        )}
      />
      <View style={styles.row}>
        <Arrow way="L" color={look.color} onPress={turn} />
        <Pagination
          count={plans.length}
          progress={progress}
          dotStyle={RESTING_DOT}
          activeDotStyle={DOT}
          containerStyle={styles.dots}
        />
        <Arrow way="R" color={look.color} onPress={turn} />
      </View>
    </PlanPage>
  );
}

interface ArrowProps {
  way: 'L' | 'R';
  color: string;
  onPress: (way: 'L' | 'R') => void;
}

const Arrow = ({ way, color, onPress }: ArrowProps) => (
  <Pressable
    label={way === 'L' ? 'Kế hoạch trước' : 'Kế hoạch sau'}
    style={styles.arrow}
    onPress={() => onPress(way)}
  >
    <Icon name={way === 'L' ? 'left' : 'right'} size={ratioW(30)} color={color} />
  </Pressable>
);

const DOT = { width: 8, height: 8, backgroundColor: CommonColors.white, opacity: 1 };
const RESTING_DOT = { ...DOT, width: 6.4, height: 6.4, opacity: 0.5 };

const styles = StyleSheet.create({
  greeting: {
    marginVertical: ratioH(16),
    paddingHorizontal: ratioW(24),
    color: CommonColors.white,
    textAlign: 'center',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(24),
    marginTop: ratioH(24),
  },
  dots: { gap: 8 },
  arrow: {
    width: ratioW(44),
    height: ratioW(44),
    borderRadius: ratioW(22),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.white,
  },
});
