import { useLeaveOnce } from '#/hooks/leave-once';
import { openLearnHome } from '#/services/navigation';
import { useShallowEqualSelector } from '#/store/selectors';

import { useFirstLesson } from '../first-lesson';

/**
 * Returns the ways on from a screen that suggests an account. Only the first press counts. `startLearning`
 * opens the first lesson, or the Learn home for learners whose experiment group has no such lesson. `leave`
 * runs any other way on. `isBusy` is true while the lesson is loading.
 */
export function useWaysOn() {
  const group = useShallowEqualSelector((state) => state.stage.communicate_onboard_ab_type);
  const [openFirstLesson, isBusy] = useFirstLesson();
  const leave = useLeaveOnce((way: () => void) => way());
  const startLearning = () => leave(group === 'A' ? openLearnHome : openFirstLesson);

  return { startLearning, leave, isBusy };
}
