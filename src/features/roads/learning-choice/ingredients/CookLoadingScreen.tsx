/*
 * Sends the learner's answers once on mount and plays an animation until the outcome may be shown.
 * Both outcomes pass through a timer: success stores the plan in `dish`, which lets `useLeadOn`
 * hand it to `showPlan`, and failure sets `hasFailed`, which swaps the texts and reveals a button
 * back to the choice of ingredients. The back press is blocked throughout, so these are the ways
 * on from here.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { showPlan } from '#/features/course/learning-plans/hand-over';
import type { ChoiceAnswer, LearningChoicePlan } from '#/features/course/learning-plans/records';
import { requestLearningChoicePlans } from '#/features/course/learning-plans/requests';
import { noteAction } from '#/features/study/study-lessons/watching';
import { useBlockBack } from '#/hooks/back-press';
import { useLeadOn } from '#/hooks/lead-on';
import { useLeaveOnce } from '#/hooks/leave-once';
import { useTimers } from '#/hooks/timers';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { replace } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

const SCREEN = 'custom_loading';
const FAILED = 'study_screen_do_call_api_update_status_learning_choice_plans_fail';

/**
 * How long the screen waits after the reply before it opens the plan or reports a failure, in milliseconds.
 * This gives the learner time to see the cooking animation.
 */
const COOKING = 4000;
/**
 * Counted from the failure, not from the mount. If the request fails after 2 seconds, the message
 * appears after about 5.
 */
const BURNING = 3000;

const TEXTS = {
  cooking: { title: 'Đang “xào nấu" bài học ...', text: 'Đợi chúng mình một xíu nhé!' },
  failed: { title: 'Nhà hàng bị lỗi :(', text: 'Hãy chọn nguyên liệu học khác nhé!' },
};

/** Requests a plan that fits the learner's four answers, and shows a cooking animation meanwhile. */
function CookLoadingScreen({ answer }: { answer: ChoiceAnswer[] }) {
  const [requestPlan] = useRequest(requestLearningChoicePlans);
  // Stays undefined until the wait after the reply is over, so its presence means that the plan
  // may be opened, not just that it has arrived.
  const [dish, setDish] = useState<LearningChoicePlan>();
  const [hasFailed, setFailed] = useState(false);
  const after = useTimers();
  const { paddingBottom } = useSafeAreaPadding();
  useBlockBack();

  // An effect event sees the current `answer` without being a dependency. The effect below can
  // therefore keep its empty list and send one request per mount, even if the parent passes a new
  // array.
  const start = useEffectEvent(() => {
    trackingScreen(SCREEN);
    requestPlan({
      data: answer,
      // An empty reply becomes an empty object. Without that, `dish` would stay undefined, and the
      // learner would be stuck on the animation with no button and no way back.
      onSuccess: (plan) => after(COOKING, () => setDish(plan ?? {})),
      onFail() {
        // Noted at once, while the learner sees the failure only when the timer has run out.
        noteAction(FAILED);
        after(BURNING, () => setFailed(true));
      },
    });
  });
  useEffect(() => start(), []);
  useLeadOn(!!dish, () => showPlan(dish));

  // Replaces this screen instead of opening another on top, so that the failed attempt doesn't
  // stay in the history.
  const handleChooseAgain = useLeaveOnce(() => {
    trackPress(SCREEN, 'choose_again');
    replace(SCREEN_NAME.CREATE_OWN_LESSON_SCREEN);
  });

  const { title, text } = TEXTS[hasFailed ? 'failed' : 'cooking'];
  return (
    <View style={styles.screen}>
      <AnimationPlayer source={AnimationRegistry.cooking} style={styles.pan} />
      <View style={styles.texts} accessibilityLiveRegion="polite">
        <Text size={24} weight="bold" style={styles.title}>
          {title}
        </Text>
        <Text size={16} style={styles.text}>
          {text}
        </Text>
      </View>
      {hasFailed && (
        <GlobalButton
          isLinear
          text="Chọn lại nguyên liệu"
          containerStyle={[styles.button, { bottom: paddingBottom + ratioW(20) }]}
          onPress={handleChooseAgain}
        />
      )}
    </View>
  );
}

export default screen(SCREEN_NAME.COOK_LOADING_SCREEN, CookLoadingScreen, ['answer']);

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  pan: { width: ratioW(230), height: ratioW(276) },
  texts: { marginTop: ratioW(24), gap: ratioW(8) },
  title: { lineHeight: ratioW(34), textAlign: 'center', color: CommonColors.text6 },
  text: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.text7 },
  button: { position: 'absolute' },
});
