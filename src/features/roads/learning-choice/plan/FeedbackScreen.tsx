import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { LeadHome, screen, type ScreenProps } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { showPlan } from '#/features/course/learning-plans/hand-over';
import type { FeedbackOption } from '#/features/course/learning-plans/records';
import {
  requestLearningChoiceFeedback,
  requestLearningChoiceSummary,
} from '#/features/course/learning-plans/requests';
import { saveLearningFeedback } from '#/features/course/learning-plans/slice';
import { useGoHome } from '#/features/course/retention/hand-over';
import { noteAction } from '#/features/study/study-lessons/watching';
import { useBlockBack } from '#/hooks/back-press';
import { useLeadOn } from '#/hooks/lead-on';
import { useLeaveOnce } from '#/hooks/leave-once';
import { useTimers } from '#/hooks/timers';
import { monitoring } from '#/services/monitoring';
import { trackingScreen, trackPress } from '#/services/tracking';
import { store } from '#/store/store';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import type { Id } from '#/utils/id';

import { GladFace } from '../GladFace';
import { PageTop } from '../PageTop';
import { ARMS, ListBox } from './ListBox';

const SCREEN = 'custom_feedback';
const CLOSED = 'study_learning_choice_feedback_click_on_close_button';
const FAILED = 'study_screen_do_call_api_update_status_learning_choice_save_feedback_fail';

/** How long the learner can read the response to their answer, in milliseconds. */
const READING = 3000;

const leadsToPlan = ({ redirect_screen }: FeedbackOption) =>
  redirect_screen === 'LEARNING_CHOICE_PROGRESS_SCREEN' ||
  redirect_screen === 'CURRENT_LESSON_SCREEN';

/** Sends the answer in the background, so that the learner doesn't have to wait. */
const sendAnswer = (learning_choice_plan_id: Id | null, answer: string | undefined) =>
  store.dispatch(
    requestLearningChoiceFeedback({
      data: { learning_choice_plan_id, answer },
      isQuiet: true,
      onFail: () => noteAction(FAILED),
    }),
  );

type Props = ScreenProps<typeof SCREEN_NAME.PLAN_FEEDBACK_SCREEN, []>;

/**
 * Asks one question about the plan or one of its lessons. The answer decides whether the plan or the home
 * screen comes next.
 */
function FeedbackScreen({ learningChoiceId = null, learningPlans, prevScreen }: Props) {
  const [question] = useState(() => ({
    ...store.getState().learningChoice.learningFeedback,
    ...learningPlans?.progress_feedback,
  }));
  const [plan, setPlan] = useState(learningPlans);
  const [chosen, setChosen] = useState<FeedbackOption>();
  const isAnswered = useRef(false);
  const [isRead, setRead] = useState(false);
  const [askSummary] = useRequest(requestLearningChoiceSummary);
  const after = useTimers();
  const { onGoHome } = useGoHome();
  const leave = useLeaveOnce((go: () => void) => go());
  useBlockBack();

  useEffect(() => {
    trackingScreen(SCREEN);
    // Clears the question now rather than when this screen closes, because by then the plan's screen has
    // already stored its next question.
    store.dispatch(saveLearningFeedback({ learningFeedback: null }));
  }, []);

  useLeadOn(isRead, () =>
    leave(() => (chosen && leadsToPlan(chosen) ? showPlan(plan) : onGoHome())),
  );

  function handlePress(option: FeedbackOption, index: number) {
    if (isAnswered.current) return;
    isAnswered.current = true;
    setChosen(option);
    after(READING, () => setRead(true));
    trackPress(SCREEN, 'feedback', index + 1);
    sendAnswer(learningChoiceId, option.answer);
    // Requests the plan again, because the lesson may count as done by now. If the reply comes too late, the
    // plan's screen sends its own request.
    if (leadsToPlan(option) && prevScreen) {
      askSummary({ data: { learning_choice_plan_id: learningChoiceId }, onSuccess: setPlan });
    }
  }

  const onClose = () =>
    leave(() => {
      const interaction_flow = 'exit_flow_learning_choice_feedback';
      monitoring.addAction(CLOSED, { service: DD_RUM_SERVICE.QUIBO_GPT, interaction_flow });
      onGoHome();
    });

  const { title, subtitle, options } = question;
  if (!options?.length) return <LeadHome />;
  return (
    <View style={styles.screen}>
      <GladFace joys={chosen ? 1 : 0} />
      <PageTop text={chosen?.response || title} onClose={onClose} />
      <ScrollView style={styles.place} contentContainerStyle={styles.content}>
        <ListBox>
          {!!subtitle && (
            <Text size={12} weight="bold" style={styles.subtitle}>
              {subtitle.toUpperCase()}
            </Text>
          )}
          {options.map((option, index) => (
            <Pressable
              key={index}
              selected={option === chosen}
              disabled={!!chosen}
              style={[styles.answer, option === chosen && styles.chosen]}
              onPress={() => handlePress(option, index)}
            >
              <Text size={16} weight="medium" style={option === chosen && styles.chosenText}>
                {option.answer}
              </Text>
            </Pressable>
          ))}
        </ListBox>
      </ScrollView>
    </View>
  );
}

export default screen(SCREEN_NAME.PLAN_FEEDBACK_SCREEN, FeedbackScreen);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  /** Keeps the answers above the mascot's eyes. */
  place: { flex: 1, marginBottom: ratioW(290) },
  content: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: ratioW(16), paddingBottom: ARMS },
  subtitle: {
    marginBottom: ratioW(12),
    textAlign: 'center',
    letterSpacing: 0.5,
    color: CommonColors.jade_green5,
  },
  answer: {
    marginBottom: ratioW(8),
    paddingVertical: ratioW(12),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(16),
    borderWidth: 1.5,
    borderColor: CommonColors.gray18,
    backgroundColor: CommonColors.white,
  },
  chosen: { borderColor: CommonColors.theme1 },
  chosenText: { color: CommonColors.jade_green5 },
});
