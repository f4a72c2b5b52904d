import { useState } from 'react';

import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';
import { TransitionCard } from '#/features/course/learn-feed/components/TransitionCard';
import { useBlockBack } from '#/hooks/back-press';
import { useLeadOn } from '#/hooks/lead-on';
import { openLearnHome, replace } from '#/services/navigation';

import type { TransitionToLesson } from '../route-params';

const FILL_MS = 1700;

/** Welcomes the learner to their first lesson, which then replaces this screen. */
function TransitionABTesting({
  message,
  showProgress = true,
  toScreen,
  paramsToScreen,
}: TransitionToLesson) {
  const [isDone, setDone] = useState(false);
  useBlockBack();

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

export default screen(SCREEN_NAME.TRANSITION_ABTESTING_SCREEN, TransitionABTesting);
