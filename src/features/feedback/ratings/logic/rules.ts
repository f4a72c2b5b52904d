/** The activities after which the learner can be asked for a rating. */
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
  /** When an activity last led to the rating prompt, as an ISO date. */
  lastDateShow: string | null;
  /**
   * The levels that the learner has started since `lastDateShow`. They are only noted once every kind of
   * activity has led to a prompt.
   */
  levelLearned: (number | string)[];
  /**
   * `isShowRating`: the learner has answered the prompt with yes or no. `isDisableShowRating`: the prompt is
   * switched off for them.
   */
  isShowRating: boolean;
  isDisableShowRating: boolean;
  /** When the prompt last opened, in milliseconds since 1970. */
  timeShowLatest: number;
  /** Whether the learner wants to try the app for longer before they rate it. */
  showAfterThreeDay: boolean;
}

/**
 * How many times the learner must finish one kind of activity before it leads to the prompt. If that is too
 * soon after the last prompt, the counter stays at this number until enough days have passed.
 */
export const NUM_STOP_COUNT = 2;
/** The minimum number of whole days between two prompts that activities have led to. */
const DAY_SHOW_NEXT = 3;
/**
 * When every kind of activity has led to a prompt, the next prompt comes after this many whole days and this
 * many started levels.
 */
const DAY_SHOW_NEXT_AFTER_SKIPP_ALL = 7;
const LEVELS_SHOW_NEXT_AFTER_SKIPP_ALL = 10;

const DAY = 24 * 60 * 60 * 1000;

const daysSince = (date: string, now: number) => Math.trunc((now - Date.parse(date)) / DAY);

export const hasEveryKindAsked = ({ countOT, countLT, countNH, countPA }: RatingState) =>
  Math.min(countOT, countLT, countNH, countPA) > NUM_STOP_COUNT;

/**
 * Returns why a rating is due after an activity, which must have been counted already. `kind` means that
 * this kind of activity has been finished often enough. `all` means that every kind has led to a prompt
 * before, and that enough days and levels have passed since.
 */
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

/**
 * Whether the prompt may open. It opens once a day at most. If the learner wanted to try the app for longer,
 * it waits three days.
 */
export const mayPromptOpen = (rating: RatingState, now: number) =>
  !rating.isShowRating && rating.timeShowLatest + (rating.showAfterThreeDay ? 3 : 1) * DAY <= now;
