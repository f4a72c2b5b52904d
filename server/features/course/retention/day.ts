import { today } from '../../../core/days';
import type { Learner } from '../../../core/learner';
import { isArriving } from '../../account/accounts/arrival';
import { minutesOn, TARGET, timesSpoken } from '../../profile/daily-profile/habits';

/** What a learner has done so far on one day. */
interface Done {
  speaks: number;
  minutes: number;
}

interface ReturnDay {
  /** Written "YYYY-MM-DD". */
  day: string;
  isWelcomed?: true;
  /** The number of lessons that have ended. */
  lessons: number;
  /** The day's totals when the previous lesson ended, and when the latest one did. */
  before: Done;
  now: Done;
  /**
   * The number of the lesson (1 is the day's first) after which the learner got the daily report, which is
   * shown in a bottle.
   */
  bottleAfter?: number;
}

declare module '../../../core/learner' {
  interface Learner {
    /** Whether the learner is welcomed back when they first start the app each day. */
    isAwaited?: true;
    returnDay?: ReturnDay;
  }
}

/**
 * The report in the bottle doesn't come after the day's first two lessons, which have other things to show.
 */
const LESSONS_BEFORE_BOTTLE = 2;

const NOTHING: Done = { speaks: 0, minutes: 0 };

export function returnDay(learner: Learner): ReturnDay {
  if (learner.returnDay?.day !== today()) {
    learner.returnDay = { day: today(), lessons: 0, before: NOTHING, now: NOTHING };
  }
  return learner.returnDay!;
}

export function endLesson(learner: Learner) {
  const day = returnDay(learner);
  day.lessons += 1;
  day.before = day.now;
  day.now = {
    speaks: timesSpoken(learner),
    minutes: minutesOn(learner, today()),
  };
  if (day.lessons > LESSONS_BEFORE_BOTTLE && day.now.minutes >= TARGET) {
    day.bottleAfter ??= day.lessons;
  }
}

/** Whether to welcome the learner back now. True at most once a day. */
export function welcomeToday(learner: Learner) {
  const day = returnDay(learner);
  if (!learner.isAwaited || day.isWelcomed || isArriving(learner)) return false;
  day.isWelcomed = true;
  return true;
}
