import type { DueEvent } from '#/hooks/due-event';

const MARKS = [0.25, 0.5, 0.75];

/**
 * Returns how much has been played, in whole percent, if playback has passed 25, 50 or 75 % since the last
 * report. A jump over several of these marks makes one report. All parameters are in seconds.
 */
export function passedMark(position: number, duration: number, reported: number) {
  const isPassed = MARKS.some(
    (mark) => position >= mark * duration && reported < mark * duration && duration > 0,
  );
  return isPassed ? Math.floor(Number(((position / duration) * 100).toFixed(2))) : undefined;
}

/** How long a player may make no progress before it is checked, in milliseconds. */
const PATIENCE = 5000;
/** How often the player is checked after that, in milliseconds. */
const CHECK = 1000;

/** How players of one kind are watched for stalls. */
export interface StallRules {
  /** A stall is reported after this many checks in a row without progress. */
  checks: number;
  /** Whether a stall that lasts is reported repeatedly. */
  isRepeated: boolean;
}

/** The state of the watch for stalls. A paused player counts as stalled, too. */
export interface StallWatch {
  /** How often a stall has been reported. */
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
