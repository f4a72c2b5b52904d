import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { showFailure } from '#/components/toasts/show-failure';
import { ONBOARD_TYPE } from '#/constants/onboarding-codes';
import { SCREEN_NAME } from '#/constants/route-names';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { updateNewProfile } from '#/features/account/accounts/store/actions';
import { usePrefetch } from '#/features/lessons/lesson-base/prefetch';
import { watchAction } from '#/features/study/study-lessons/watching';
import { useDueEvent } from '#/hooks/due-event';
import { useLeadOn } from '#/hooks/lead-on';
import { loadCommonMedia } from '#/media/common-media';
import type { Failure } from '#/services/http/types';
import { monitoring } from '#/services/monitoring';
import { getPreviousRoute, replace } from '#/services/navigation';
import { useShallowEqualSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';

import type { LearningPathResult } from '../records';
import { getOnboarding, postOnboarding } from '../requests';
import { reportAnswer, reportPost, reportQuestion } from './answer-report';
import {
  currentQuestion,
  isLastQuestion,
  OPENING,
  SEEN_FOR,
  toPost,
  walk,
  type Answers,
} from './question-flow';
import { maskName } from './said-text';

const SCREEN = SCREEN_NAME.QUESTION_START_SCREEN;
const service = DD_RUM_SERVICE.ONBOARD;

function reportFailure(action: string, failure: Failure, name = action) {
  monitoring.addError(name, {
    source: 'custom',
    message: failure.message ?? '',
    error: failure,
    error_code: failure.status ?? name,
    service,
    interaction_flow: action,
  });
  showFailure(failure);
}

/** Leads the learner through the questions, sends the answers, and opens the screen that follows. */
export function useQuestions() {
  const dispatch = useDispatch();
  /**
   * Whether the learner answers one more question, aloud and on another screen, before the answers are sent.
   */
  const isFlowB = useShallowEqualSelector(
    ({ level }) => level.flexible_onboard_topic_ab_type?.toUpperCase() === 'B',
  );
  const [flow, send] = useReducer(walk, OPENING);
  useDueEvent(flow.due, send);
  const question = currentQuestion(flow);
  usePrefetch((flow.questions ?? []).flatMap(({ character, data }) => [character, data?.icon]));

  const [requestQuestions] = useRequest(getOnboarding);
  const [post, isPosting] = useRequest(postOnboarding);
  const [path, setPath] = useState<{ data?: LearningPathResult }>();
  /**
   * When the learner came to the current question. Analytics use this to measure how long they take to
   * answer.
   */
  const startedAt = useRef(0);
  /**
   * The position of the last question that has been answered. Each question can be answered only once,
   * unless sending the answers has failed.
   */
  const answered = useRef(-1);
  const endMove = useRef<() => void>(undefined);

  const open = useEffectEvent(() => {
    monitoring.startView(SCREEN, { service });
    startedAt.current = Date.now();
    const name = `${SCREEN}_call_api_get_onboard`;
    const stop = watchAction(name, { service });
    requestQuestions({
      data: {},
      onSuccess(list) {
        stop();
        const questions = Array.isArray(list) ? list : [];
        const last = { type: ONBOARD_TYPE.TYPE_PERSONALIZED_TOPIC };
        send({
          type: 'load',
          questions: isFlowB && questions.length ? [...questions, last] : questions,
        });
      },
      onFail(failure) {
        stop();
        reportFailure(name, failure);
        send({ type: 'load', questions: [] });
      },
    });
  });
  useEffect(() => open(), []);

  const arrive = useEffectEvent(() => {
    endMove.current = watchAction(`${SCREEN}_press_next_action`, {
      service,
      source: 'user_behaviour',
    });
    if (reportQuestion(question?.type)) startedAt.current = Date.now();
  });
  useEffect(() => {
    if (flow.position > 0) arrive();
  }, [flow.position]);

  const isSpeaking = flow.phase === 'text' || flow.phase === 'widget';
  useEffect(() => {
    if (!isSpeaking) return;
    const source = getPreviousRoute() ?? undefined;
    monitoring.stopView(SCREEN, {
      interaction_reason: 'text_onboarding_animation',
      source,
      service,
    });
    endMove.current?.();
  }, [isSpeaking]);

  useLeadOn(!!path, () => replace(SCREEN_NAME.CIRCULAR_PROGRESS_SCREEN, path));

  function submit(answers: Answers, codes: string) {
    const name = `${SCREEN}_press_submit`;
    const stop = watchAction(name, { service });
    const { age, importance } = answers;
    reportPost(answers);
    dispatch(updateNewProfile({ age, importance, motivation: codes }));
    post({
      data: { onboarding_answers: toPost(answers) },
      onSuccess(data) {
        stop();
        setPath({ data });
        loadCommonMedia(data);
      },
      onFail(failure) {
        stop();
        answered.current = -1;
        reportFailure(name, failure, failure.message || name);
      },
    });
  }

  /**
   * Stores the answer to the current question, then moves on. If another question follows, the answer stays
   * on screen for `after` milliseconds first.
   */
  function finish(value: string, after?: number) {
    if (answered.current === flow.position) return;
    answered.current = flow.position;
    const { answers } = walk(flow, { type: 'keep', value });
    send({ type: 'keep', value });

    const isTopicChoice = question?.type === ONBOARD_TYPE.TYPE_PERSONALIZED_TOPIC;
    if (isTopicChoice || (!isFlowB && question?.type === ONBOARD_TYPE.TYPE_MOTIVATION)) {
      submit(answers, value);
    } else if (isFlowB && isLastQuestion(flow)) {
      dispatch(updateNewProfile(answers));
      const data = flow.questions?.[flow.position + 1]?.data;
      replace(SCREEN_NAME.ONBOARD_ANSWER_FLOW_B, { data, from_onboard: true });
    } else send({ type: 'goOn', from: flow.position, after });
  }

  return {
    flow,
    isFlowB,
    isSpeaking,
    isSending: isPosting || !!path,
    onTextEnd: () => send({ type: 'finishText' }),
    onStart() {
      send({ type: 'goOn', from: flow.position });
      startedAt.current = Date.now();
    },
    onType: (name: string) => send({ type: 'keep', value: maskName(name, flow.questions) }),
    onAnswer(value: string) {
      if (answered.current === flow.position) return;
      reportAnswer(question?.type, value, startedAt.current);
      finish(value, question?.type === ONBOARD_TYPE.TYPE_USERNAME ? undefined : SEEN_FOR);
    },
    onSkip: (value: string) => finish(value),
  };
}
