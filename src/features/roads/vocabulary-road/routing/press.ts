import type { Dispatch } from '@reduxjs/toolkit';

import { showError } from '#/components/toasts/toast-facade';
import { updateObserveData } from '#/features/course/learn-feed/store/road-actions';
import { reportProblem } from '#/services/problems';
import type { Id } from '#/utils/id';

import { updateSituation } from '../requests';

/** Runs the handler of a press. If it throws, an error toast tells the learner. */
export function attempt(press: () => void) {
  try {
    press();
  } catch (error) {
    reportProblem('mission', error);
    showError({ title: 'Opp, Đã có lỗi xảy ra bạn vui lòng thử lại nhé!' });
  }
}

/**
 * Tells the server that the learner has begun the situation that they picked. The learner doesn't wait for
 * the reply.
 */
export function startSituation(dispatch: Dispatch, situation_id: Id | null) {
  if (!situation_id) return;
  const onSuccess = () => void dispatch(updateObserveData({ data: null }));
  dispatch(updateSituation({ data: { situation_id }, onSuccess }));
}
