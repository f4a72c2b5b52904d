import { useDispatch } from 'react-redux';

import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { popTo } from '#/services/navigation';
import { reloadRoad } from '#/store/flags';

import type { LessonRun } from './lesson-run';

const toLearnTab = () => popTo(STACK_NAME.BOTTOM_TAB, { screen: SCREEN_NAME.HOME_SCREEN });

/** Stops a lesson early. The road reloads, to show what has been learned so far. */
export function useStopLesson(run: LessonRun) {
  const dispatch = useDispatch();

  return (leave: () => void = toLearnTab) => {
    dispatch(reloadRoad());
    run.end(leave);
  };
}
