import { useState } from 'react';
import { useDispatch } from 'react-redux';

import type { IpaType } from '#/constants/pronunciation-codes';
import { SCREEN_NAME } from '#/constants/route-names';
import { useFlows } from '#/features/course/learn-feed/flows';
import { goOnWithPlan } from '#/features/course/learning-plans/hand-over';
import { useGoHome, useGoRetentionFlow } from '#/features/course/retention/hand-over';
import type { LessonRun } from '#/features/lessons/lesson-base/lesson-run';
import type { IpaLessonParams } from '#/features/sounds/pronunciation/route-params';
import { closeAboveTabs, replace } from '#/services/navigation';
import { reloadRoad } from '#/store/flags';
import { useSelector } from '#/store/selectors';

import { partOf } from '../course/parts';
import { afterPart, END_TEXTS } from './ways-on';

interface EndedPart {
  turnPlay?: number;
  /** The current streak of right answers and the longest one, which the next part continues. */
  totalCorrect: number;
  maxComboCorrect: number;
}

/**
 * Opens what follows a part. Before it returns to a plan, it waits until `finishSaves` has saved all
 * results, because the plan asks the server which lessons are done.
 */
export function usePartEnd(
  part: IpaType,
  params: IpaLessonParams,
  run: LessonRun,
  finishSaves: (onLate: () => void) => Promise<boolean>,
) {
  const dispatch = useDispatch();
  const { onGoHome } = useGoHome();
  const { goToRetentionFlow } = useGoRetentionFlow();
  const flows = useFlows();
  const selected = useSelector(({ ipa }) => ipa.ipaSeleted);
  /**
   * `asked` while the app finds out what follows the part. `lost` if the results could not be saved or the
   * plan could not be loaded. The learner can then try again.
   */
  const [finding, setFinding] = useState<'asked' | 'lost'>();

  const { isFromHome = false, fromLearningChoice = false, onNext } = params;
  // Falls back to the lesson in the route's parameters if the store has none.
  const lesson = selected?.id ? selected : (params.infoLession ?? {});

  async function findPlan() {
    setFinding('asked');
    const onLost = () => setFinding('lost');
    const goOn = () => run.whenFree(() => void goOnWithPlan(params, onLost));
    const isWhole = await finishSaves(goOn);
    if (!run.isOn()) return;
    if (isWhole) goOn();
    else onLost();
  }

  function endPart({ turnPlay, ...runs }: EndedPart) {
    // Reloads the road now, because not every way from here leads to the end screen, which also reloads it.
    if (isFromHome) dispatch(reloadRoad());

    const played = { turnPlay, lessonId: lesson.id };
    const next = afterPart({
      part,
      isMission: isFromHome,
      fromLearningChoice,
      ...flows,
    });
    switch (next) {
      case 'return flow':
        setFinding('asked');
        return goToRetentionFlow(isFromHome ? onGoHome : (onNext ?? closeAboveTabs));
      case 'plan':
        return void findPlan();
      case 'end':
        return run.end(() =>
          replace(SCREEN_NAME.END_IPA_SCREEN, { ...END_TEXTS[part], ...played, isFromHome }),
        );
      default: {
        const info = partOf(lesson, next.name);
        return run.end(() =>
          replace(SCREEN_NAME.TRANSITION_IPA_SCREEN, {
            title: next.title,
            message: next.message,
            toScreen: SCREEN_NAME.LEARN_IPA_SCREEN,
            paramsToScreen: { ...params, ...runs, info, infoLession: lesson },
            ...played,
          }),
        );
      }
    }
  }

  return { lesson, endPart, finding, findPlan };
}
