import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { SCREEN_NAME } from '#/constants/route-names';
import { ADJUST_EVENT } from '#/constants/tracking';
import { onboardingAnswerLevel } from '#/features/account/accounts/store/actions';
import { useLeadOn } from '#/hooks/lead-on';
import { loadCommonMedia } from '#/media/common-media';
import { sendAttributionEvent } from '#/services/attribution';
import { GlobalVariable } from '#/services/global-variable';
import { navigate } from '#/services/navigation';
import { useRequest } from '#/store/use-request';

import { ChoiceList } from '../questions/ChoiceList';
import type { LearningPathResult } from '../records';
import { answersWith } from './answers';
import { closeQuestions } from './close-questions';
import { QuestionFrame } from './QuestionFrame';
import { sendOnboardingAnswer } from './requests';
import { ANSWERS, useStageQuestion } from './use-stage-question';

/** What the attribution service calls the three answers, in the order in which they are shown. */
const LEVELS = ['khong_biet_gi', 'da_biet_mot_chut', 'kha_vung_can_ban'] as const;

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
  useLeadOn(!!path, () => {
    // The answers are saved, so Back must not lead to the questions any more.
    closeQuestions();
    navigate(SCREEN_NAME.CIRCULAR_PROGRESS_SCREEN, path);
  });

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
