import { useEffect, useRef, useState } from 'react';

import { leaveScreen } from '#/components/ScreenContent';
import { resetCount } from '#/components/steps/counters';
import { IPA_TYPE } from '#/constants/pronunciation-codes';
import { SCREEN_NAME } from '#/constants/route-names';
import { REPORT_FEATURE } from '#/constants/tracking';
import { useAbTestingTuVung } from '#/features/course/learn-feed/roads';
import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import { useLessonContent } from '#/features/lessons/lesson-base/lesson-content';
import { useLessonRun } from '#/features/lessons/lesson-base/lesson-run';
import { LessonFrame } from '#/features/lessons/lesson-base/LessonFrame';
import { useLongestRun } from '#/features/lessons/lesson-base/longest-run';
import { useStopLesson } from '#/features/lessons/lesson-base/stop-lesson';
import type { IpaLessonParams } from '#/features/sounds/pronunciation/route-params';
import { loadAhead } from '#/hooks/loaded-component';
import { popTo } from '#/services/navigation';
import { useCollectedSaves } from '#/store/saves/collected-saves';

import players from '../classic/steps';
import { resultOf } from '../classic/use-sound-step';
import { submitIPAResult } from '../requests';
import { usePartEnd } from './part-end';
import { requestPart, shapePart, type PartStep } from './part-steps';

const ENDS = [() => import('./TransitionIpa'), () => import('./EndIpaScreen')];

/** Plays one part of a sound's lesson. The streak of right answers continues from part to part. */
export function SoundPlayer(params: IpaLessonParams) {
  const part = params.info?.type_learn ?? IPA_TYPE.HOC_PHAT_AM;
  const run = useLessonRun();
  const stopMission = useStopLesson(run);
  const { isNewFollowTuVung } = useAbTestingTuVung();
  const saves = useCollectedSaves(submitIPAResult);
  const { lesson, endPart, finding, findPlan } = usePartEnd(part, params, run, saves.finish);
  const { lesson: content, ...load } = useLessonContent(
    requestPart,
    { part, lesson: params.infoLession },
    (questions) => shapePart(part, questions),
    params.data?.data,
  );
  const [index, setIndex] = useState(0);
  const [maxComboCorrect, setMaxComboCorrect] = useState(params.maxComboCorrect ?? 0);
  const { totalCorrect, noteRun } = useLongestRun(params.totalCorrect, params.maxComboCorrect);
  const savedStep = useRef<PartStep>(undefined);
  const reportRef = useRef<GlobalReportHandle>(null);
  // Loads the code of the next screens in advance, so that the part can end without a connection.
  useEffect(() => ENDS.forEach((load) => loadAhead(load)), []);

  const { steps = [], turnPlay } = content ?? {};
  const step = steps[index];
  const isLast = index + 1 === steps.length;

  const handleNext = () =>
    run.endStep(() => {
      const longest = noteRun();
      if (isLast) {
        endPart({ turnPlay, totalCorrect: totalCorrect.current, maxComboCorrect: longest });
      } else {
        setMaxComboCorrect(longest);
        setIndex(index + 1);
      }
    });

  const shared = { turnPlay, idIpa: lesson.id, maxComboCorrect };

  /**
   * Skips a spoken step for a learner who can't be heard. If the step hasn't saved a result yet, its words
   * are saved with the score 0, because the server only counts a part as done when it gets the last result.
   */
  function pass() {
    if (savedStep.current !== step) {
      savedStep.current = step;
      step?.data.forEach((question, place, { length }) => {
        const { type_learn = part } = question;
        const isLastResult = isLast && place + 1 === length;
        const result = resultOf(shared, question, { type_learn, score: 0, isLast: isLastResult });
        saves.save(result.course_ipa_detail_id, result);
      });
    }
    resetCount(totalCorrect);
    handleNext();
  }

  function handleStop() {
    if (!params.isFromHome) run.end(leaveScreen);
    else if (isNewFollowTuVung) stopMission(() => popTo(SCREEN_NAME.HOME_WORD_SCREEN));
    else stopMission();
  }

  const [record, partner] = step?.data ?? [];
  const Step = step && players[step.player];
  return (
    <LessonFrame
      run={run}
      isLoading={load.isLoading || finding === 'asked'}
      isFailed={load.isFailed || finding === 'lost'}
      onReload={finding ? findPlan : load.handleInitData}
      onSkip={handleNext}
      onPass={pass}
      onStop={handleStop}
      isAskingOnBack
      reportRef={reportRef}
      report={{
        feature: REPORT_FEATURE.gym_ipa,
        screenName: record?.type_learn ?? '',
        step: index,
        // `partner` is the second word if the step is a pair.
        customAddonText: { data: record, partner },
      }}
    >
      {Step && (
        <Step
          data={step.data}
          {...shared}
          isLastQuestion={isLast}
          onSave={(result) => {
            savedStep.current = step;
            saves.save(result.course_ipa_detail_id, result);
          }}
          onNext={handleNext}
          totalCorrect={totalCorrect}
          reportRef={reportRef}
        />
      )}
    </LessonFrame>
  );
}
