import type { Dispatch } from '@reduxjs/toolkit';

import { showError } from '#/components/toasts/toast-facade';
import { updateObserveData } from '#/features/course/learn-feed/store/road-actions';
import { reportProblem } from '#/services/problems';
import type { Id } from '#/utils/id';

import { updateSituation } from '../requests';

/** A press that runs into something unforeseen says so. */
export function attempt(press: () => void) {
  try {
    press();
  } catch (error) {
    reportProblem('mission', error);
    showError({ title: 'Opp, Đã có lỗi xảy ra bạn vui lòng thử lại nhé!' });
  }
}

/** Tells the server that the picked situation is under way. Nobody waits for it. */
export function startSituation(dispatch: Dispatch, situation_id: Id | null) {
  if (!situation_id) return;
  const onSuccess = () => void dispatch(updateObserveData({ data: null }));
  dispatch(updateSituation({ data: { situation_id }, onSuccess }));
}
