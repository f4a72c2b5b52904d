import type { UnknownAction } from '@reduxjs/toolkit';
import { call, put } from 'redux-saga/effects';

import { getStorage, setStorage } from '#/platform/storage';
import { latest, toFailure, worker, type RequestPayload } from '#/store/requests';

import * as actions from './actions';

/** A text on the device. It outlives the run and the sign-in; the slice only mirrors it. */
interface Flag {
  key: string;
  mirror: (text: string | null) => UnknownAction;
}

const MOUTH_OPEN_EXITED: Flag = {
  key: 'retention_mouth_open_exited',
  mirror: actions.setScreenMOExitSuccess,
};
const STUDY_FIRST_TIME: Flag = {
  key: 'retention_study_first_time',
  mirror: actions.setScreenStudyCounterFirstTimeSuccess,
};
const GOAL_DAY: Flag = {
  key: 'retention_set_goal_first_time',
  mirror: actions.setScreenSetGoalFirstTimeSuccess,
};

function* write(flag: Flag, text: string, { onSuccess, onFail }: RequestPayload<never, string>) {
  try {
    yield call(setStorage, flag.key, text);
  } catch (error) {
    onFail?.(toFailure(error));
    return;
  }
  yield put(flag.mirror(text));
  onSuccess?.(text);
}

interface Check {
  holds: (text: string | null) => boolean;
  /** Sent when the check holds, so that it doesn't hold the next time. */
  spend?: () => UnknownAction;
  /** The answer when the device's store can't be read. */
  inDoubt: boolean;
}

const check = (flag: Flag, { holds, spend, inDoubt }: Check) =>
  function* handle({ onSuccess }: RequestPayload<void, boolean>) {
    let text: string | null;
    try {
      text = yield call(getStorage, flag.key) as never;
    } catch {
      onSuccess?.(inDoubt);
      return;
    }
    const isHeld = holds(text);
    yield put(isHeld && spend ? spend() : flag.mirror(text));
    onSuccess?.(isHeld);
  };

const isTrue = (text: string | null) => text === 'true';

/** In UTC: for learners in Vietnam the day turns at seven in the morning. */
const today = () => new Date().toISOString().slice(0, 10);

export const deviceFlagsSaga = worker(
  latest(actions.setScreenMOExit, (payload) => write(MOUTH_OPEN_EXITED, payload.exited, payload)),
  latest(actions.checkScreenMOExit, check(MOUTH_OPEN_EXITED, { holds: isTrue, inDoubt: false })),

  latest(actions.setScreenStudyCounterFirstTime, (payload) =>
    write(STUDY_FIRST_TIME, payload.firstTime, payload),
  ),
  latest(
    actions.checkScreenStudyCounterFirstTime,
    check(STUDY_FIRST_TIME, {
      holds: isTrue,
      spend: () => actions.setScreenStudyCounterFirstTime({ firstTime: 'false' }),
      inDoubt: false,
    }),
  ),

  latest(actions.setScreenSetGoalFirstTime, (payload) =>
    write(GOAL_DAY, payload.setGoalDate, payload),
  ),
  latest(
    actions.checkScreenSetGoalFirstTime,
    check(GOAL_DAY, {
      holds: (day) => day !== today(),
      spend: () => actions.setScreenSetGoalFirstTime(today()),
      inDoubt: true,
    }),
  ),
);
