/*
 * Shows a welcome card and then opens the next screen. The card's `onDone` sets `isDone`, and
 * `useLeadOn` gets that flag together with the function that navigates.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';

import { TransitionCard } from '#/features/course/learn-feed/components/TransitionCard';
import { useBlockBack } from '#/hooks/back-press';
import { useLeadOn } from '#/hooks/lead-on';
import { openLearnHome, replace, type RouteParams } from '#/services/navigation';

const FILL_MS = 1700;

/** A welcome before the first lesson, which then takes its place. */
export default function TransitionABTesting() {
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'TRANSITION_ABTESTING_SCREEN'>>>();
  // A route without parameters is fine: the progress is shown, and the learner goes on to the
  // learning home.
  const { message, showProgress = true, toScreen, paramsToScreen } = params ?? {};
  const [isDone, setDone] = useState(false);
  useBlockBack();

  // The cast is needed because the target is known only at run time, so whoever opens this screen
  // must pass parameters that fit `toScreen`.
  useLeadOn(isDone, () => {
    if (toScreen) replace(toScreen, { ...paramsToScreen } as never);
    else openLearnHome();
  });

  return (
    <TransitionCard
      title="Chào mừng bạn đến với bài học tiếng Anh đầu tiên!"
      message={message && 'Hãy bắt đầu học'}
      showProgress={showProgress}
      duration={FILL_MS}
      onDone={() => setDone(true)}
    />
  );
}
