import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { ScreenContent } from '#/components/ScreenContent';
import { backToPlan, leaveLessonOfPlan } from '#/features/course/learning-plans/hand-over';
import { isOfPlan } from '#/features/course/learning-plans/of-plan';
import { useLessonContent } from '#/features/lessons/lesson-base/lesson-content';
import { PassUnheard } from '#/features/lessons/lesson-base/PassUnheard';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { resetToHome } from '#/features/study/study-lessons/leaving';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import { updateStatusLearningTrail } from '#/features/study/study-lessons/store/actions';
import { studyName, watched } from '#/features/study/study-lessons/watching';
import { pauseAudio } from '#/media/global-audio';
import { newEventLog } from '#/services/tracking';
import { reloadRoad } from '#/store/flags';
import { CommonColors } from '#/theme/colors';

import type { ConversationRecord } from './conversation';
import { Conversation } from './Conversation';
import { createConverstation } from './requests';
import type { FreeTalkScreenParams } from './route-params';

export interface FreeTalkProps extends FreeTalkScreenParams {
  toNextModule: () => void;
  /** Replaces this talk with a new one. */
  learnAgain: () => void;
  /** Leaves the lesson. If absent, the learner goes home, or back to the plan that the talk belongs to. */
  handleCloseWithChat?: () => void;
  /**
   * Asks whether to stop the lesson. Only used until the talk has loaded. After that, the talk asks with its
   * own dialog.
   */
  handleClose?: () => void;
  /**
   * Skips a talk that hasn't opened, for a learner who can't be heard. Absent if the talk isn't a step of a
   * lesson.
   */
  onPass?: () => void;
}

const openConversation = (payload: Parameters<typeof createConverstation>[0]) =>
  createConverstation(watched(studyName('_call_api_create_conversation'), payload));

/** A spoken talk with a bot, which the server controls. Most study lessons end with one. */
export function FreeTalkScreen(props: FreeTalkProps) {
  const { lesson_detail_id, isOnboardFlow, toNextModule, handleCloseWithChat, onPass } = props;
  const dispatch = useDispatch();
  const opening = useLessonContent(
    openConversation,
    { lesson_detail_id },
    (reply: ConversationRecord) => (reply.content ? reply : undefined),
  );
  const record = opening.lesson;
  useEndStudyView('free_talk_screen');

  const logStep = useEffectEvent(() => {
    if (isOnboardFlow && lesson_detail_id && typeof lesson_detail_id === 'string') {
      newEventLog(lesson_detail_id);
    }
  });
  useEffect(() => {
    logStep();
    return pauseAudio;
  }, []);

  function goHome() {
    dispatch(reloadRoad());
    if (isOfPlan(props)) {
      backToPlan(props);
      return;
    }
    resetToHome();
    dispatch(updateStatusLearningTrail({ data: { is_learning_trail: false } }));
  }

  function leave() {
    dispatch(reloadRoad());
    if (handleCloseWithChat) handleCloseWithChat();
    else if (isOfPlan(props)) leaveLessonOfPlan(props);
    else goHome();
  }

  return (
    <View style={styles.screen}>
      <ScreenContent
        isLoading={opening.isLoading}
        isFailed={opening.isFailed}
        onReload={opening.handleInitData}
        onLeave={props.handleClose ?? leave}
      >
        {record?.content?.conversation_messages?.length ? (
          <Conversation {...props} record={record} onLeave={leave} onGoHome={goHome} />
        ) : (
          <NextQuestion onNext={toNextModule} />
        )}
      </ScreenContent>
      {onPass && !record && <PassUnheard onPress={onPass} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
