import type { DueEvent } from '#/hooks/due-event';

/** Milliseconds for which a toast stays; null keeps it until the next press. */
type Stay = number | null;

export interface PlayRules {
  /** How often the recording may be heard. */
  most: number;
  /** A play counts from the press on, or only when it has been heard to its end. */
  countedAt: 'press' | 'end';
  toasts: { first: Stay; left: Stay; last: Stay };
  /** Playing, or pausing, hides the toast. */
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
      // Nothing was heard, or not all of it.
      return { ...limit, plays: limit.plays - Number(countedAt === 'press' && limit.plays > 0) };
    case 'hide':
      return { ...limit, ...SILENCE };
  }
}
