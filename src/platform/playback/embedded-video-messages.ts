import { settings } from '#/constants/settings';

/** The states of a video, by their numbers in the player's messages. */
const STATES = {
  '-1': 'unstarted',
  0: 'ended',
  1: 'playing',
  2: 'paused',
  3: 'buffering',
  5: 'cued',
} as const;

export type VideoState = (typeof STATES)[keyof typeof STATES];

/** What a message from the player says. */
export interface PlayerNews {
  state?: VideoState;
  /** In seconds, like `duration`. */
  currentTime?: number;
  duration?: number;
  /** YouTube's error code. */
  error?: string;
  /** Whether the browser has blocked the video because the learner hasn't pressed anything yet. */
  isRefused?: boolean;
}

/**
 * Returns the URL of the player's page for a video, or nothing for an id that could lead to another page.
 * `origin` is the origin of the page that contains the player.
 */
export function playerAddress(videoId: string, origin: string) {
  if (!/^[\w-]+$/.test(videoId)) return undefined;
  const options = new URLSearchParams({
    enablejsapi: '1',
    origin,
    controls: '0',
    disablekb: '1',
    fs: '0',
    playsinline: '1',
    rel: '0',
  });
  if (settings.YOUTUBE_API_KEY) options.set('key', settings.YOUTUBE_API_KEY);
  return `${settings.VIDEO_PLAYER_URL}/${videoId}?${options}`;
}

const message = (event: string, more = {}) =>
  JSON.stringify({ event, id: 1, channel: 'widget', ...more });

/** The player sends no messages until it has received this one. */
export const GREETING = message('listening');

type Command = 'playVideo' | 'pauseVideo' | 'seekTo' | 'addEventListener';

export const command = (func: Command, ...args: unknown[]) => message('command', { func, args });

/** The player only sends these events after a request for them. */
export const ASKED_EVENTS = ['onStateChange', 'onError', 'onAutoplayBlocked'];

function parse(text: string): { event?: unknown; info?: unknown } {
  try {
    return Object(JSON.parse(text));
  } catch {
    return {};
  }
}

const stateOf = (number: unknown) => STATES[String(number) as '0'] as VideoState | undefined;
const secondsOf = (value: unknown) => (Number.isFinite(value) ? Number(value) : undefined);

/** Returns what a message from the player says, or nothing if the text isn't such a message. */
export function readNews(text: string): PlayerNews | undefined {
  const { event, info } = parse(text);
  switch (event) {
    case 'onReady':
      return {};
    case 'initialDelivery':
    case 'infoDelivery': {
      const { playerState, currentTime, duration } = Object(info) as Record<string, unknown>;
      return {
        state: stateOf(playerState),
        currentTime: secondsOf(currentTime),
        duration: secondsOf(duration),
      };
    }
    case 'onStateChange':
      return { state: stateOf(info) };
    case 'onError':
      return { error: String(info) };
    case 'onAutoplayBlocked':
      return { isRefused: true };
    default:
      return undefined;
  }
}
