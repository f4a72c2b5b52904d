import { today } from '../../../core/days';
import type { Learner } from '../../../core/learner';
import { spokenOn } from '../../../speech/spoken';
import { isArriving } from '../../account/accounts/arrival';
import { minutesOn, TARGET } from '../../profile/daily-profile/habits';

/** What somebody has done on a day until now. */
interface Done {
  speaks: number;
  minutes: number;
}

interface ReturnDay {
  /** Written "YYYY-MM-DD". */
  day: string;
  isWelcomed?: true;
  /** How many have ended. */
  lessons: number;
  /** As the last two summaries tell it. */
  before: Done;
  now: Done;
  /** The lesson after which the bottle came. */
  bottleAfter?: number;
}

declare module '../../../core/learner' {
  interface Learner {
    /** The first start of each day begins with a welcome. */
    isAwaited?: true;
    returnDay?: ReturnDay;
  }
}

/** The first two lessons of a day have something else to show. */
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
    speaks: spokenOn(learner, today()).presses,
    minutes: minutesOn(learner, today()),
  };
  if (day.lessons > LESSONS_BEFORE_BOTTLE && day.now.minutes >= TARGET) {
    day.bottleAfter ??= day.lessons;
  }
}

/** True once a day, for those who are awaited. */
export function welcomeToday(learner: Learner) {
  const day = returnDay(learner);
  if (!learner.isAwaited || day.isWelcomed || isArriving(learner)) return false;
  day.isWelcomed = true;
  return true;
}
