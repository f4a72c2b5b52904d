import { useLeaveOnce } from '#/hooks/leave-once';
import { openLearnHome } from '#/services/navigation';
import { useShallowEqualSelector } from '#/store/selectors';

import { useFirstLesson } from '../first-lesson';

/**
 * The ways on from a proposal, of which the first that is pressed counts: into learning, which is the
 * first lesson where the experiment has one, or `leave` with any other way. And whether that lesson
 * is still being asked for.
 */
export function useWaysOn() {
  const group = useShallowEqualSelector((state) => state.stage.communicate_onboard_ab_type);
  const [openFirstLesson, isBusy] = useFirstLesson();
  const leave = useLeaveOnce((way: () => void) => way());
  const startLearning = () => leave(group === 'A' ? openLearnHome : openFirstLesson);

  return { startLearning, leave, isBusy };
}
