/*
 * Draws the learner's plan from the `data` route parameter, with the list of lessons between a
 * header and two buttons. `readPlan` turns `data` into a stage, a current lesson and a name for
 * analytics, and the stage picks both the look and what the main button does. The three ways out
 * share one `leave` guard, and a handler that returns false opens it again. Two hooks also act
 * when the screen comes to the front: one stores the exit question, and the other requests the
 * plan again and hands the reply to `showPlan`.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { goToLearningChoiceAgain, showPlan } from '#/features/course/learning-plans/hand-over';
import type {
  LearningChoiceFeedback,
  LearningChoicePlan,
} from '#/features/course/learning-plans/records';
import { requestLearningChoiceSummary } from '#/features/course/learning-plans/requests';
import { saveLearningFeedback } from '#/features/course/learning-plans/slice';
import { useGoHome } from '#/features/course/retention/hand-over';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { clipped } from '#/platform/drawing/clipped';
import { markVisit } from '#/services/in-front';
import { monitoring } from '#/services/monitoring';
import { navigate } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { store } from '#/store/store';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { PageTop } from '../PageTop';
import { Pictures } from '../pictures';
import { ListBox } from './ListBox';
import { openDetail } from './open-detail';
import { PlanLessons } from './PlanLessons';
import { readPlan } from './read-plan';

/**
 * `line` and `ink` colour the border and text of the outlined button, `fill` is the gradient of
 * the other button, and `ground` is the area under the face.
 */
const GREEN = {
  ground: '#CDF3EA',
  line: CommonColors.jade_green,
  ink: CommonColors.jade_green5,
  fill: [CommonColors.jade_green, CommonColors.jade_green1],
};
const ORANGE = {
  ground: '#FFE9BF',
  line: '#FC8901',
  ink: '#EF6902',
  fill: [CommonColors.yellow5, CommonColors.orange],
};
/**
 * The keys are the stages that `readPlan` returns, so a new stage needs an entry here. `new` and
 * `begun` differ only in face and label.
 */
const LOOKS = {
  new: { ...GREEN, face: Pictures.img_well_done_face, learn: 'Bắt đầu học' },
  begun: { ...GREEN, face: Pictures.img_unfinished_face, learn: 'Học tiếp' },
  done: { ...ORANGE, face: Pictures.img_finished_face, learn: 'Học tiếp theo nguyên liệu cũ' },
};

/**
 * Stores the question that the learner is asked if they leave the current lesson early. It is stored again
 * whenever this screen comes to the front, because the question is deleted once it has been asked.
 */
function useExitQuestion(learningFeedback: LearningChoiceFeedback | undefined) {
  const dispatch = useDispatch();
  const isInFront = useIsFocused();
  useEffect(() => {
    // Without a question for the current lesson nothing is dispatched, so whatever the store
    // already holds stays there.
    if (isInFront && learningFeedback) dispatch(saveLearningFeedback({ learningFeedback }));
  }, [dispatch, isInFront, learningFeedback]);
}

/**
 * Requests the latest plan if the learner comes back to this screen and it still shows the same plan as
 * before. A lesson may have ended meanwhile.
 */
function useNews(plan: LearningChoicePlan | undefined) {
  const [ask] = useRequest(requestLearningChoiceSummary);
  const isInFront = useIsFocused();
  // The plan that was shown when the screen last lost focus. It is compared by identity, so a new
  // object with equal content counts as a newer plan.
  const left = useRef<LearningChoicePlan>(undefined);

  // An effect event sees the latest `plan` without making the effect depend on it. Otherwise the
  // arrival of a plan would itself run the check.
  const onMove = useEffectEvent(() => {
    if (!isInFront) {
      left.current = plan;
    } else if (plan && plan === left.current) {
      // Taken before the request, so that a late reply can be told from a welcome one: `showPlan`
      // is skipped if `isStillHere()` is false by then.
      const isStillHere = markVisit();
      // Read at the moment of the request, because a renewed plan may have brought another id
      // since the screen was opened.
      const { learningChoiceId } = store.getState().learningChoice;
      ask({
        data: { learning_choice_plan_id: learningChoiceId },
        onSuccess: (news) => isStillHere() && showPlan(news),
      });
    }
  });
  // Runs on a change of focus only. At the first run in front `left` is still undefined, so a plan
  // that was just opened isn't requested again; the check for a truthy `plan` covers the case that
  // both are undefined.
  useEffect(() => onMove(), [isInFront]);
}

const toIngredients = () => navigate(SCREEN_NAME.CREATE_OWN_LESSON_SCREEN);

/**
 * Replaces the finished plan on this screen with a new one. Returns false so that `useLeaveOnce` lets the
 * learner press a button again, because they are still on this screen.
 */
async function renew() {
  await goToLearningChoiceAgain();
  return false;
}

/** Shows the lessons of the learner's plan, and opens the current one. */
function PlanProposalScreen({ data }: { data?: LearningChoicePlan }) {
  // Without `data` the list is empty and the stage is `begun` with no current lesson, so the
  // button reads "Học tiếp" and leads to the ingredients.
  const { title, description, plan_details: lessons = [] } = data ?? {};
  const { stage, current, screenName } = readPlan(data);
  const look = LOOKS[stage];
  const { onGoHome } = useGoHome();
  const { paddingTop, paddingBottom } = useSafeAreaPadding();
  // Takes the action as an argument, so that one guard covers all three handlers: a press on one
  // button also counts for the others. The action's result is passed on, because false means that
  // the learner is still here.
  const leave = useLeaveOnce((go: () => unknown) => go());
  useBlockBack();
  useExitQuestion(current?.exit_feedback);
  useNews(data);
  // `data` is listed although the effect doesn't read it: a new plan is tracked again even if its
  // screen name is the same.
  useEffect(() => trackingScreen(screenName), [screenName, data]);

  const handleLearn = () =>
    leave(() => {
      const step = { service: 'study', source: 'navigation' };
      monitoring.addAction(screenName, { ...step, interaction_flow: `${screenName}_go_to_learn` });
      // Tracked before the outcome is known, so the press of a guest who is then asked to sign up
      // counts too.
      trackPress(screenName, stage === 'new' ? 'start_plan' : 'continue');
      // Must come before the look at `current`: a completed plan is renewed even if one of its
      // lessons is still marked as current.
      if (stage === 'done') return renew();
      // `openDetail` returns false if a guest has to sign up first. Passing that on keeps the
      // button usable afterwards.
      return current ? openDetail(current) : toIngredients();
    });

  const handleLearnChoiceAgain = () =>
    leave(() => {
      trackPress(screenName, stage === 'new' ? 're_custom' : 'choose_again');
      // Only opens the picker. Unlike `renew`, it requests nothing, so the plan on this screen
      // stays as it is.
      toIngredients();
    });

  const onClose = () =>
    leave(() => {
      monitoring.addAction(`${screenName}_click_on_close_button_plans_flow`, {
        service: DD_RUM_SERVICE.QUIBO_GPT,
        interaction_flow: 'exit_flow_learning_choice_plans',
      });
      trackPress(screenName, 'exit');
      onGoHome();
    });

  // The face and its ground come first and fill the screen absolutely, so they lie behind the
  // header, the list and the buttons. The bottom padding is the larger of the safe area and the
  // scaled 20, not their sum.
  return (
    <View style={styles.screen}>
      <View style={[StyleSheet.absoluteFill, clipped, { top: paddingTop + ratioW(40) }]}>
        <Image source={look.face} style={styles.face} />
        <View style={[styles.ground, { backgroundColor: look.ground }]} />
      </View>
      <PageTop title={title} text={description} onClose={onClose} />
      <ScrollView style={styles.list} contentContainerStyle={styles.content}>
        <ListBox isOrange={stage === 'done'}>
          <PlanLessons lessons={lessons} isDone={stage === 'done'} />
        </ListBox>
      </ScrollView>
      <View style={[styles.buttons, { paddingBottom: Math.max(paddingBottom, ratioW(20)) }]}>
        <GlobalButton
          text={look.learn}
          wrapBtn={[styles.outline, { borderColor: look.line }]}
          textStyle={{ color: look.ink }}
          onPress={handleLearn}
        />
        <GlobalButton
          isLinear
          arrLinear={look.fill}
          text="Chọn lại nguyên liệu"
          onPress={handleLearnChoiceAgain}
        />
      </View>
    </View>
  );
}

export default screen(SCREEN_NAME.PLAN_PROPOSAL_SCREEN, PlanProposalScreen);

/**
 * `flexGrow` with `flex-end` in `content` puts a short list right above the buttons, while a long
 * one still scrolls from its top.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  face: { width: ratioW(375), height: ratioW(720) },
  /** Continues the colour of the mascot's picture below it, down to the bottom of the screen. */
  ground: { flex: 1 },
  list: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'flex-end', paddingVertical: ratioW(20) },
  buttons: { alignItems: 'center', gap: ratioW(8) },
  outline: { borderWidth: 1, borderRadius: ratioW(12), backgroundColor: CommonColors.white },
});
