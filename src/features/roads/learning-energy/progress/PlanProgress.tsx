/*
 * Draws the summary of a plan in the colours of its mode and decides where the learner goes next.
 * A plan under way shows its picture, quantity and time, and a finished one shows an animation and
 * its completion title. Both buttons go through `useLeaveOnce`, so a double press leaves the
 * screen once. The same `trackedAs` name marks the visit and the presses in analytics.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { mayLearn } from '#/features/course/learn-feed/access';
import { openLesson } from '#/features/course/learn-feed/open-lesson';
import { ACCESS_TYPE } from '#/features/course/learn-feed/topics';
import { studyName } from '#/features/study/study-lessons/watching';
import { useLeaveOnce } from '#/hooks/leave-once';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { monitoring } from '#/services/monitoring';
import { openLearnHome, popTo } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { lookOf } from '../looks';
import { PlanPage, PlanPicture } from '../PlanPage';
import type { LearningEnergySummary } from '../records';
import { UnitItem } from './UnitItem';

/**
 * The access types for which guests must sign up here. In the middle of a plan, only paid lessons ask for an
 * account.
 */
const GUARDED = [ACCESS_TYPE.PRO];

/**
 * Goes back to the choice of plans instead of opening it anew, so the progress screen doesn't stay
 * in the stack.
 */
const openPlans = () => popTo(SCREEN_NAME.STUDY_PLAN_SCREEN);

export function PlanProgress({ summary }: { summary: LearningEnergySummary }) {
  const { learning_mode, mode_description, is_completed, tasks = [], next_lesson } = summary;
  // A missing or unknown mode gets the look of the high energy plan, so the colours and the
  // tracking name always exist.
  const look = lookOf(learning_mode);
  const { color, gradient, trackedAs } = look;

  // As an effect event, this reads the current summary without being a dependency of the effect. A
  // finished high energy plan is noted as "plan_progress_hard_finished".
  const noteVisit = useEffectEvent(() => {
    const name = is_completed ? `${trackedAs}_finished` : trackedAs;
    trackingScreen(name);
    monitoring.stopView(studyName('_body'), { interaction_reason: name, service: 'study' });
  });
  // Runs when the screen mounts and not when the summary changes, so that one visit isn't noted
  // again.
  useEffect(() => noteVisit(), []);

  // The order of the checks matters. A guest before a paid lesson is stopped first, and `false`
  // leaves the button usable for another try. A finished plan goes home unless a new plan is
  // enabled; with one enabled, or without a next lesson, the choice of plans opens. What remains
  // is a lesson, which replaces this screen. The press is tracked before all this, so stopped
  // presses count too.
  const handleLearnContinue = useLeaveOnce(() => {
    trackPress(trackedAs, 'continue');
    if (next_lesson && !mayLearn(next_lesson, GUARDED)) return false;
    if (is_completed && !summary.is_enable_new_plan) return openLearnHome();
    if (is_completed || !next_lesson) return openPlans();
    const plan = { fromLearningPlan: true };
    return openLesson(next_lesson, { how: 'replace', plan, guarded: GUARDED });
  });
  const chooseAnew = useLeaveOnce(() => {
    openPlans();
    trackPress(trackedAs, 'alternative');
  });

  // The way to another plan is left out once the plan is completed, because the continue button
  // then already decides between the plans and home.
  const buttons = (
    <View style={styles.buttons}>
      <GlobalButton
        text="Tiếp tục học"
        containerStyle={styles.button}
        textStyle={{ color }}
        onPress={handleLearnContinue}
      />
      {!is_completed && (
        <GlobalButton
          text="Chọn cách học khác"
          containerStyle={styles.other}
          onPress={chooseAnew}
        />
      )}
    </View>
  );

  // The tasks have no id in their records, so their place in the list serves as the key.
  return (
    <PlanPage color={color} footer={buttons} onClose={() => trackPress(trackedAs, 'exit')}>
      {is_completed ? (
        <AnimationPlayer source={AnimationRegistry.plan_finished} style={styles.feast} />
      ) : (
        <PlanPicture look={look} />
      )}
      <View style={[styles.titles, !is_completed && styles.lower]}>
        <Text size={12} weight="semibold" style={styles.text}>
          {mode_description}
        </Text>
        {is_completed ? (
          <Text accessibilityRole="header" size={20} weight="bold" style={styles.text}>
            {summary.completion_title}
          </Text>
        ) : (
          <Text accessibilityRole="header" size={32} weight="bold" style={styles.text}>
            {summary.quantity_title}
            {!!summary.time_description && (
              <Text size={14} weight="regular">{`  (${summary.time_description})`}</Text>
            )}
          </Text>
        )}
      </View>
      <View style={styles.tasks}>
        {tasks.map((task, index) => (
          <UnitItem key={index} task={task} gradient={gradient} isFirst={index === 0} />
        ))}
      </View>
    </PlanPage>
  );
}

const styles = StyleSheet.create({
  titles: { alignItems: 'center', gap: ratioH(4) },
  lower: { marginTop: ratioH(70) },
  text: { paddingHorizontal: ratioW(24), color: CommonColors.white, textAlign: 'center' },
  feast: { alignSelf: 'center', width: ratioW(400), height: ratioW(300) },
  tasks: {
    alignSelf: 'center',
    width: ratioW(343),
    marginVertical: ratioH(24),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  buttons: { gap: ratioH(8), paddingTop: ratioH(8), paddingHorizontal: ratioW(16) },
  button: { width: '100%', backgroundColor: CommonColors.white },
  other: { width: '100%' },
});
