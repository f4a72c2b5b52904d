import { GlobalVariable } from '#/services/global-variable';
import type { SavePayload } from '#/store/saves/save-progress';
import { store } from '#/store/store';

import { requestSaveResult } from '../requests';
import type { ResultFields } from '../step';
import { studyName, watched } from '../watching';
import type { Moment } from './ending';

export interface StepResult {
  fields?: ResultFields;
  is_correct_at_first_try?: boolean;
}

interface Save extends Pick<SavePayload<unknown>, 'onSuccess' | 'onSentLate' | 'onFail'> {
  /**
   * The name under which monitoring records that the step has ended. Absent if the step is saved but
   * continues.
   */
  flow?: string;
}

function actionOf({ isMission }: Moment, flow?: string) {
  if (!flow) return studyName('_call_api_save_data');
  return isMission
    ? `study_screen_do_call_api_save_result_from_learn_feed_on_${flow}`
    : studyName(`_call_api_save_result_from_speak_on_${flow}`);
}

/** Saves the result of a step. The callbacks run even if the lesson has moved on or closed by then. */
export function saveStep(at: Moment, result: StepResult, { flow, ...callbacks }: Save = {}) {
  const { fields, is_correct_at_first_try } = result;
  const flag = is_correct_at_first_try === undefined ? {} : { is_correct_at_first_try };
  const data = {
    lesson_id: at.record.lesson_id,
    lesson_turn_play: at.record.lesson_turn_play,
    lesson_detail_id: at.step.lesson_detail_id,
    device_id: GlobalVariable.deviceId,
    consecutive_correct_answers: 0,
    // An `is_correct_at_first_try` in `fields` overrides `flag`, except at the end of a mission's step.
    ...(at.isMission && flow ? { ...fields, ...flag } : { ...flag, ...fields }),
  };
  const ofError = flow && !at.isMission ? { interaction_flow: flow } : undefined;
  store.dispatch(requestSaveResult(watched(actionOf(at, flow), { data, ...callbacks }, ofError)));
}
