import { useState } from 'react';
import { useDispatch } from 'react-redux';

import { SCREEN_NAME } from '#/constants/route-names';
import { ADJUST_EVENT } from '#/constants/tracking';
import { onboardingAnswerJob } from '#/features/account/accounts/store/actions';
import { sendAttributionEvent } from '#/services/attribution';
import { navigate } from '#/services/navigation';
import { newEventLog } from '#/services/tracking';

import { ChoiceList } from '../questions/ChoiceList';
import { QuestionFrame } from './QuestionFrame';
import { ANSWERS, useStageQuestion } from './use-stage-question';

/**
 * The events that each answer sends to analytics and to the attribution service. They depend on the answer's
 * position, because the server may choose any codes.
 */
const EVENTS = [
  ['hoc_sinh', ADJUST_EVENT.HOC_SINH],
  ['sinh_vien', ADJUST_EVENT.SINH_VIEN],
  ['nguoi_di_lam', ADJUST_EVENT.NGUOI_DI_LAM],
] as const;

export default function QuestionJobScreen() {
  const dispatch = useDispatch();
  const { question, isLoading, isFailed, reload } = useStageQuestion('job');
  const [chosen, setChosen] = useState<number>();

  const choose = (place: number, code: string) => {
    setChosen(place);
    dispatch(onboardingAnswerJob({ job: code }));
    navigate(SCREEN_NAME.MOTIVATION_SCREEN, { type: code });
    const [event, attribution] = EVENTS[place] ?? [];
    if (event) newEventLog(event);
    if (attribution) sendAttributionEvent(attribution);
  };

  return (
    <QuestionFrame
      title={question?.question}
      isLoading={isLoading}
      isFailed={isFailed}
      onReload={reload}
    >
      <ChoiceList answers={question?.data?.slice(0, ANSWERS)} chosen={chosen} onChoose={choose} />
    </QuestionFrame>
  );
}
