import type { UnknownAction } from '@reduxjs/toolkit';

import { getStorage, setStorage } from '#/platform/storage';
import { toFailure, type RequestPayload } from '#/store/answer';
import { request } from '#/store/request';
import { store } from '#/store/store';

import * as mirrors from './store/actions';

/**
 * A text that is stored on the device and survives restarts and sign-outs. The store's `retention` slice
 * only mirrors it.
 */
interface Flag {
  key: string;
  mirror: (text: string | null) => UnknownAction;
}

// The requests below replace all earlier ones of their type, so that the slice mirrors what was written or
// read last.

/** Declares a request that writes its `data` to the flag. */
const writing = <Text extends string>(type: string, flag: Flag) =>
  request(type, {
    async run({ data: text, onSuccess, onFail }: RequestPayload<Text, string>) {
      try {
        await setStorage(flag.key, text!);
      } catch (error) {
        return () => onFail?.(toFailure(error));
      }
      return () => {
        store.dispatch(flag.mirror(text!));
        onSuccess?.(text!);
      };
    },
    replaces: 'all',
  });

interface Check {
  holds: (text: string | null) => boolean;
  /**
   * Makes the request that changes the flag after a check has been true, so that the next check is false.
   */
  spend?: () => UnknownAction;
  /** The result if the flag can't be read. */
  inDoubt: boolean;
}

const checking = (type: string, flag: Flag, { holds, spend, inDoubt }: Check) =>
  request(type, {
    async run({ onSuccess }: RequestPayload<void, boolean>) {
      let text: string | null;
      try {
        text = await getStorage(flag.key);
      } catch {
        return () => onSuccess?.(inDoubt);
      }
      return () => {
        const isHeld = holds(text);
        store.dispatch(isHeld && spend ? spend() : flag.mirror(text));
        onSuccess?.(isHeld);
      };
    },
    replaces: 'all',
  });

/** Booleans are stored as texts, because the device's storage takes nothing else. */
type FlagText = 'true' | 'false';
const isTrue = (text: string | null) => text === 'true';

const MOUTH_OPEN_EXITED: Flag = {
  key: 'retention_mouth_open_exited',
  mirror: mirrors.setScreenMOExitSuccess,
};
/**
 * Stores whether the learner has left `OPEN_MOUTH_SCREEN` without pressing its button. That screen shows how
 * often they have spoken today.
 */
export const setScreenMOExit = writing<FlagText>('SET_SCREEN_MO_EXIT', MOUTH_OPEN_EXITED);
export const checkScreenMOExit = checking('CHECK_SCREEN_MO_EXIT', MOUTH_OPEN_EXITED, {
  holds: isTrue,
  inDoubt: false,
});

const STUDY_FIRST_TIME: Flag = {
  key: 'retention_study_first_time',
  mirror: mirrors.setScreenStudyCounterFirstTimeSuccess,
};
/** Sets whether the next `checkScreenStudyCounterFirstTime` is true. @public */
export const setScreenStudyCounterFirstTime = writing<FlagText>(
  'SET_SCREEN_STUDY_COUNTER_FIRST_TIME',
  STUDY_FIRST_TIME,
);
/**
 * Checks whether `STUDY_TIME_COUNTER_SCREEN` opens for the first time. The answer is yes only once, after
 * `setScreenStudyCounterFirstTime` has stored 'true'.
 */
export const checkScreenStudyCounterFirstTime = checking(
  'CHECK_SCREEN_STUDY_COUNTER_FIRST_TIME',
  STUDY_FIRST_TIME,
  {
    holds: isTrue,
    spend: () => setScreenStudyCounterFirstTime({ data: 'false' }),
    inDoubt: false,
  },
);

/** Today's date in UTC. For learners in Vietnam it changes at seven in the morning. */
const today = () => new Date().toISOString().slice(0, 10);

const GOAL_DAY: Flag = {
  key: 'retention_set_goal_first_time',
  mirror: mirrors.setScreenSetGoalFirstTimeSuccess,
};
/** Stores the last day on which the goal screen was due, as "YYYY-MM-DD". @public */
export const setScreenSetGoalFirstTime = writing('SET_SCREEN_SET_GOAL_FIRST_TIME_OF_DAY', GOAL_DAY);
/** Checks whether the goal screen is due. That is true once a day. */
export const checkScreenSetGoalFirstTime = checking(
  'CHECK_SCREEN_SET_GOAL_FIRST_TIME_OF_DAY',
  GOAL_DAY,
  {
    holds: (day) => day !== today(),
    spend: () => setScreenSetGoalFirstTime({ data: today() }),
    inDoubt: true,
  },
);
