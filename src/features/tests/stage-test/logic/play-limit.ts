import type { DueEvent } from '#/hooks/due-event';

/** How long a toast is shown, in milliseconds. `null` means that it has no time limit. */
type Stay = number | null;

export interface PlayRules {
  /** How many times the recording can be played. */
  most: number;
  /** Whether a play counts as soon as it starts, or only when it has reached the end. */
  countedAt: 'press' | 'end';
  toasts: { first: Stay; left: Stay; last: Stay };
  /** Hides the toast when the learner plays or pauses the recording. */
  isHidden?: boolean;
}

export const TWICE: PlayRules = {
  most: 2,
  countedAt: 'press',
  toasts: { first: 3000, left: 3000, last: 3000 },
  isHidden: true,
};

export type PlayEvent = { type: 'press' | 'end' | 'fail' | 'hide' };

export interface PlayLimit {
  plays: number;
  toast?: string;
  due?: DueEvent<PlayEvent>;
}

const say = (toast: string, stay: Stay) => ({
  toast,
  due: stay === null ? undefined : { event: { type: 'hide' } as const, after: stay },
});

const SILENCE = { toast: undefined, due: undefined };

export const startPlays = ({ most, toasts }: PlayRules): PlayLimit => ({
  plays: 0,
  ...say(`Bạn có ${most} lần nghe`, toasts.first),
});

export function countPlays(limit: PlayLimit, { type }: PlayEvent, rules: PlayRules): PlayLimit {
  const { most, countedAt, toasts, isHidden } = rules;
  const isCounted = countedAt === type;

  switch (type) {
    case 'press':
      return {
        ...limit,
        plays: limit.plays + Number(isCounted),
        ...(isHidden && SILENCE),
      };
    case 'end': {
      const plays = Math.min(limit.plays + Number(isCounted), most);
      const left = most - plays;
      return {
        plays,
        ...(left > 0
          ? say(`Bạn còn ${left} lần nghe`, toasts.left)
          : say('Số lần nghe lại đã hết', toasts.last)),
      };
    }
    case 'fail':
      // The learner has heard nothing, or not everything, so this play doesn't count.
      return { ...limit, plays: limit.plays - Number(countedAt === 'press' && limit.plays > 0) };
    case 'hide':
      return { ...limit, ...SILENCE };
  }
}
