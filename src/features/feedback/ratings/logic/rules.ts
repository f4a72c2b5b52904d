/** Activities whose end is a good moment to ask for a rating. */
export const TYPE_RATING = {
  /** Review practice. */
  OT: 'OT',
  /** Dubbing. */
  LT: 'LT',
  /** Listening. */
  NH: 'NH',
  /** Pronunciation. */
  PA: 'PA',
} as const;
export type RatingKind = keyof typeof TYPE_RATING;
export type RatingCounter = `count${RatingKind}`;

export interface RatingState extends Record<RatingCounter, number> {
  /** When a finished activity last led to the prompt, as an ISO text. */
  lastDateShow: string | null;
  /** Levels started since then, once every kind of activity has had its prompt. */
  levelLearned: (number | string)[];
  /** The learner has rated, or does not want to be asked again. */
  isShowRating: boolean;
  isDisableShowRating: boolean;
  /** When the prompt last opened, in milliseconds since 1970. */
  timeShowLatest: number;
  /** The learner wants to try the app some more first. */
  showAfterThreeDay: boolean;
}

/** At this count a kind of activity asks, and stops counting until it has asked. */
export const NUM_STOP_COUNT = 2;
/** Whole days between two prompts. */
const DAY_SHOW_NEXT = 3;
/** Whole days, and levels started, before a learner who has seen every prompt is asked again. */
const DAY_SHOW_NEXT_AFTER_SKIPP_ALL = 7;
const LEVELS_SHOW_NEXT_AFTER_SKIPP_ALL = 10;

const DAY = 24 * 60 * 60 * 1000;

const daysSince = (date: string, now: number) => Math.trunc((now - Date.parse(date)) / DAY);

export const hasEveryKindAsked = ({ countOT, countLT, countNH, countPA }: RatingState) =>
  Math.min(countOT, countLT, countNH, countPA) > NUM_STOP_COUNT;

/** Which rule asks for a rating when an activity has ended and been counted. */
export function dueRule(rating: RatingState, kind: RatingKind, now: number) {
  const { lastDateShow, levelLearned } = rating;
  if (rating.isShowRating || rating.isDisableShowRating) return undefined;

  if (rating[`count${kind}`] === NUM_STOP_COUNT) {
    const isDue = !lastDateShow || daysSince(lastDateShow, now) >= DAY_SHOW_NEXT;
    return isDue ? 'kind' : undefined;
  }
  const isDue =
    hasEveryKindAsked(rating) &&
    lastDateShow !== null &&
    daysSince(lastDateShow, now) >= DAY_SHOW_NEXT_AFTER_SKIPP_ALL &&
    levelLearned.length >= LEVELS_SHOW_NEXT_AFTER_SKIPP_ALL;
  return isDue ? 'all' : undefined;
}

/** The prompt opens once a day at most, and later for a learner who wanted to try the app first. */
export const mayPromptOpen = (rating: RatingState, now: number) =>
  !rating.isShowRating && rating.timeShowLatest + (rating.showAfterThreeDay ? 3 : 1) * DAY <= now;
