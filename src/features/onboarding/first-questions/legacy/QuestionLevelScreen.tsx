import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { SCREEN_NAME } from '#/constants/route-names';
import { ADJUST_EVENT } from '#/constants/tracking';
import { onboardingAnswerLevel } from '#/features/account/accounts/store/actions';
import { useLeadOn } from '#/hooks/lead-on';
import { loadCommonMedia } from '#/media/common-media';
import { sendAttributionEvent } from '#/services/attribution';
import { GlobalVariable } from '#/services/global-variable';
import { navigationRef } from '#/services/navigation';
import { useRequest } from '#/store/use-request';

import { ChoiceList } from '../questions/ChoiceList';
import type { LearningPathResult } from '../records';
import { answersWith } from './answers';
import { QuestionFrame } from './QuestionFrame';
import { sendOnboardingAnswer } from './requests';
import { ANSWERS, useStageQuestion } from './use-stage-question';

/** What the attribution service calls the three answers, in the order in which they are shown. */
const LEVELS = ['khong_biet_gi', 'da_biet_mot_chut', 'kha_vung_can_ban'] as const;

const { NAME_INPUT, QUESTION_JOB, MOTIVATION_SCREEN, QUESTION_LEVEL } = SCREEN_NAME;
const QUESTIONS: string[] = [NAME_INPUT, QUESTION_JOB, MOTIVATION_SCREEN, QUESTION_LEVEL];

/**
 * Shows how the learning path is built. Only the screen beneath the questions stays open, so that Back
 * doesn't lead to questions whose answers have been saved.
 */
function showPath(params?: { data?: LearningPathResult }) {
  const routes: { name: string; params?: object }[] = navigationRef.getRootState()?.routes ?? [];
  const kept = routes.slice(0, 1).filter(({ name }) => !QUESTIONS.includes(name));
  const next = { name: SCREEN_NAME.CIRCULAR_PROGRESS_SCREEN, params };
  navigationRef.reset({ index: kept.length, routes: [...kept, next] });
}

/**
 * Asks for the learner's level, the last question of the legacy onboarding. Answering it sends all answers.
 */
export default function QuestionLevelScreen() {
  const dispatch = useDispatch();
  const { question, isLoading, isFailed, reload } = useStageQuestion('level');
  const [send, isSending] = useRequest(sendOnboardingAnswer);
  const [isUnsent, setUnsent] = useState(false);
  const [path, setPath] = useState<{ data?: LearningPathResult }>();
  const [chosen, setChosen] = useState<number>();
  // Whether an answer can still be chosen. This is a ref, because a second press may come before the next
  // render.
  const isOpen = useRef(true);
  useLeadOn(!!path, () => showPath(path));

  const choose = (place: number, level: string) => {
    if (!isOpen.current) return;
    isOpen.current = false;
    setChosen(place);
    const partner = LEVELS[place];
    if (partner) sendAttributionEvent(ADJUST_EVENT.TRINH_DO, partner);
    dispatch(onboardingAnswerLevel({ level }));
    send({
      data: { device_id: GlobalVariable.deviceId, onboarding_answers: answersWith(level) },
      onSuccess: (data) => {
        setPath({ data });
        loadCommonMedia(data);
      },
      onFail: () => setUnsent(true),
    });
  };

  const answerAgain = () =>
    reload(() => {
      isOpen.current = true;
      setChosen(undefined);
      setUnsent(false);
    });

  return (
    <QuestionFrame
      title={question?.question}
      isLoading={isLoading}
      isFailed={isFailed || isUnsent}
      onReload={answerAgain}
    >
      <ChoiceList
        answers={question?.data?.slice(0, ANSWERS)}
        chosen={chosen}
        isLocked={chosen !== undefined}
        isBusy={isSending}
        onChoose={choose}
      />
    </QuestionFrame>
  );
}
