import { useRef } from 'react';
import { useDispatch } from 'react-redux';

import { leaveScreen } from '#/components/ScreenContent';
import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { savePopup } from '#/features/course/learn-feed/save-popup';
import { backToPlan } from '#/features/course/learning-plans/hand-over';
import { isOfPlan, type OfPlan } from '#/features/course/learning-plans/of-plan';
import {
  ModalServey,
  type ModalServeyHandle,
} from '#/features/feedback/reports-and-surveys/ModalServey';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { ModalFinish, type ModalFinishHandle } from '#/features/talks/voice-chat/frame/ModalFinish';
import { navigate } from '#/services/navigation';
import { reloadRoad } from '#/store/flags';

const SURVEY = 'SALE_PRODUCE_SURVEY';

export type SalesLesson = OfPlan & Pick<StudyStepProps, 'onNext' | 'saveData'>;

/**
 * The actions that leave the talk. The screen must also render `questions`: the windows that open before the
 * learner leaves.
 */
export function useFinish(isSurveyDue: boolean, lesson: SalesLesson) {
  const { onNext, saveData } = lesson;
  const dispatch = useDispatch();
  const question = useRef<ModalFinishHandle>(null);
  const survey = useRef<ModalServeyHandle>(null);
  const isSaved = useRef(false);

  function askForOpinion(isLeaving: boolean) {
    survey.current?.collapse(isLeaving);
    savePopup(SURVEY).catch(() => {});
  }

  function handleFinish() {
    if (!isSurveyDue) {
      // Outside a plan, the lesson ends here, and the learner goes one screen back. In a plan, the lesson
      // continues, and its end leads to the updated plan.
      onNext(isOfPlan(lesson) ? undefined : leaveScreen);
      return;
    }
    // Saves the talk now, because the survey may lead home without calling `onNext`. Otherwise the lesson
    // would never learn that the talk is done.
    if (!isSaved.current) saveData();
    isSaved.current = true;
    askForOpinion(true);
  }

  function leave() {
    if (!isOfPlan(lesson)) {
      dispatch(reloadRoad());
      navigate(STACK_NAME.BOTTOM_TAB, { screen: SCREEN_NAME.HOME_SCREEN });
    } else if (isSaved.current) {
      onNext();
    } else {
      backToPlan(lesson);
    }
  }

  return {
    handleFinish,
    handleClose() {
      if (isSurveyDue) askForOpinion(false);
      else question.current?.handleUpdateVisible(true);
    },
    questions: (
      <>
        <ModalFinish ref={question} title="Bạn muốn kết thúc?" handleFinish={handleFinish} />
        <ModalServey
          ref={survey}
          screenName="SALE_PRODUCE"
          feature="sale_produce"
          handleCloseModal={leave}
        />
      </>
    ),
  };
}
