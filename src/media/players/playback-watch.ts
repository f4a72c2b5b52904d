import type { DueEvent } from '#/hooks/due-event';

const MARKS = [0.25, 0.5, 0.75];

/**
 * How much has been played, in whole percent, when a quarter was passed since the last report; a jump
 * over several quarters makes one report. Positions and lengths are in seconds.
 */
export function passedMark(position: number, duration: number, reported: number) {
  const isPassed = MARKS.some(
    (mark) => position >= mark * duration && reported < mark * duration && duration > 0,
  );
  return isPassed ? Math.floor(Number(((position / duration) * 100).toFixed(2))) : undefined;
}

/** Milliseconds without progress that are nothing unusual. */
const PATIENCE = 5000;
/** After them, a player is looked at so often (ms). */
const CHECK = 1000;

/** How a kind of player is watched. */
export interface StallRules {
  /** So many looks in a row must find it standing still. */
  checks: number;
  /** Whether a stall that lasts is reported again and again. */
  isRepeated: boolean;
}

/** Waits for a player that stands still, also for one that is paused. */
export interface StallWatch {
  /** How many stalls were found. */
  stalls: number;
  isEnded: boolean;
  due?: DueEvent<'stall'>;
}

export type StallEvent = 'progress' | 'newFile' | 'load' | 'end' | 'stall';

const wait = (after: number): DueEvent<'stall'> => ({ event: 'stall', after });

export function startWatch({ checks }: StallRules): StallWatch {
  return { stalls: 0, isEnded: false, due: wait(PATIENCE + checks * CHECK) };
}

export function watchStalls(watch: StallWatch, event: StallEvent, rules: StallRules): StallWatch {
  const { stalls, isEnded } = watch;
  switch (event) {
    case 'load':
      return isEnded ? { ...startWatch(rules), stalls } : watch;
    case 'progress':
    case 'newFile':
      return isEnded ? watch : { ...startWatch(rules), stalls };
    case 'end':
      return { stalls, isEnded: true };
    case 'stall':
      return {
        stalls: stalls + 1,
        isEnded,
        due: rules.isRepeated ? wait(rules.checks * CHECK) : undefined,
      };
  }
}
