import type { UnknownAction } from '@reduxjs/toolkit';
import { call, put } from 'redux-saga/effects';

import { getStorage, setStorage } from '#/platform/storage';
import { toFailure, type RequestPayload } from '#/store/answer';
import { request } from '#/store/request';

import * as mirrors from './store/actions';

/** A text on the device. It outlives the run and the sign-in; the slice only mirrors it. */
interface Flag {
  key: string;
  mirror: (text: string | null) => UnknownAction;
}

// The slice is to mirror what was written or read last, so a newer request always takes over.

/** Writes the text that it is given. */
const writing = <Text extends string>(type: string, flag: Flag) =>
  request(type, {
    *run({ data: text, onSuccess, onFail }: RequestPayload<Text, string>) {
      try {
        yield call(setStorage, flag.key, text!);
      } catch (error) {
        onFail?.(toFailure(error));
        return;
      }
      yield put(flag.mirror(text!));
      onSuccess?.(text!);
    },
    replaces: 'all',
  });

interface Check {
  holds: (text: string | null) => boolean;
  /** Sent when the check holds, so that it doesn't hold the next time. */
  spend?: () => UnknownAction;
  /** The answer when the device's store can't be read. */
  inDoubt: boolean;
}

const checking = (type: string, flag: Flag, { holds, spend, inDoubt }: Check) =>
  request(type, {
    *run({ onSuccess }: RequestPayload<void, boolean>): Generator<unknown, void, never> {
      let text: string | null;
      try {
        text = yield call(getStorage, flag.key);
      } catch {
        onSuccess?.(inDoubt);
        return;
      }
      const isHeld = holds(text);
      yield put(isHeld && spend ? spend() : flag.mirror(text));
      onSuccess?.(isHeld);
    },
    replaces: 'all',
  });

/** The device's store keeps texts only. */
type FlagText = 'true' | 'false';
const isTrue = (text: string | null) => text === 'true';

const MOUTH_OPEN_EXITED: Flag = {
  key: 'retention_mouth_open_exited',
  mirror: mirrors.setScreenMOExitSuccess,
};
/** The learner has left the mouth-opening counter without going on from it. */
export const setScreenMOExit = writing<FlagText>('SET_SCREEN_MO_EXIT', MOUTH_OPEN_EXITED);
export const checkScreenMOExit = checking('CHECK_SCREEN_MO_EXIT', MOUTH_OPEN_EXITED, {
  holds: isTrue,
  inDoubt: false,
});

const STUDY_FIRST_TIME: Flag = {
  key: 'retention_study_first_time',
  mirror: mirrors.setScreenStudyCounterFirstTimeSuccess,
};
export const setScreenStudyCounterFirstTime = writing<FlagText>(
  'SET_SCREEN_STUDY_COUNTER_FIRST_TIME',
  STUDY_FIRST_TIME,
);
/** Answers true once after the flag has been set. */
export const checkScreenStudyCounterFirstTime = checking(
  'CHECK_SCREEN_STUDY_COUNTER_FIRST_TIME',
  STUDY_FIRST_TIME,
  {
    holds: isTrue,
    spend: () => setScreenStudyCounterFirstTime({ data: 'false' }),
    inDoubt: false,
  },
);

/** In UTC: for learners in Vietnam the day turns at seven in the morning. */
const today = () => new Date().toISOString().slice(0, 10);

const GOAL_DAY: Flag = {
  key: 'retention_set_goal_first_time',
  mirror: mirrors.setScreenSetGoalFirstTimeSuccess,
};
/** Takes a day, written "YYYY-MM-DD". */
export const setScreenSetGoalFirstTime = writing('SET_SCREEN_SET_GOAL_FIRST_TIME_OF_DAY', GOAL_DAY);
/** Answers true once a day. */
export const checkScreenSetGoalFirstTime = checking(
  'CHECK_SCREEN_SET_GOAL_FIRST_TIME_OF_DAY',
  GOAL_DAY,
  {
    holds: (day) => day !== today(),
    spend: () => setScreenSetGoalFirstTime({ data: today() }),
    inDoubt: true,
  },
);
