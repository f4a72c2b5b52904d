import type { VideoState } from '#/platform/playback/embedded-video-messages';

/** The part of a video that is played, in seconds. */
export interface ClipWindow {
  start: number;
  end: number;
}

/**
 * A report from the player: a new state, or its position in seconds. `duration` is 0 until the video has
 * started.
 */
export type ClipNews = { state: VideoState } | { currentTime: number; duration: number };

export interface ClipWatch {
  state?: VideoState;
  /** The last position that the player has reported, in seconds. */
  position: number;
  /**
   * Whether the player has been told to go to the clip's start. Its reports are ignored until it has arrived
   * there.
   */
  isSent: boolean;
  /** How often the clip has been played. Starts again at 0 when the next clip is asked for. */
  passes: number;
}

/** Seconds that are played before and after the sentence. */
const MARGIN = 2;
/** How often a clip is played before the next one follows. */
const PASSES = 3;
/**
 * If the player is this close to the clip's start, in seconds, it isn't told to seek there, because a seek
 * would load the video again.
 */
const AT_START = 0.5;

export const newWatch: ClipWatch = { position: 0, isSent: false, passes: 0 };

export const windowOf = (startTime: number, endTime: number): ClipWindow => ({
  start: Math.max(0, startTime - MARGIN),
  end: endTime + MARGIN,
});

type Watched = ClipWatch & {
  /**
   * Both values mean that the player has to go back to the clip's start. `next` also asks for the next clip.
   */
  todo?: 'again' | 'next';
};

const send = (watch: ClipWatch): Watched => ({ ...watch, isSent: true, todo: 'again' });

function endPass(watch: ClipWatch): Watched {
  const passes = watch.passes + 1;
  const isOver = passes >= PASSES;
  return { ...send({ ...watch, passes: isOver ? 0 : passes }), todo: isOver ? 'next' : 'again' };
}

/** Returns the new state of a clip after a report from the player, and what the player has to do. */
export function watchClip(watch: ClipWatch, news: ClipNews, { start, end }: ClipWindow): Watched {
  if ('state' in news) {
    const next = { ...watch, state: news.state };
    const ahead = watch.position - start;
    switch (news.state) {
      case 'unstarted':
        return { ...next, position: 0, isSent: false };
      case 'buffering':
        return watch.isSent || Math.abs(ahead) < AT_START ? next : send(next);
      case 'playing':
        return watch.isSent || ahead > -AT_START ? next : send(next);
      case 'ended':
        // The last reported position may already have ended this pass, which must not be counted twice.
        return watch.isSent ? next : endPass(next);
      default:
        return next;
    }
  }

  const { currentTime: position, duration } = news;
  if (watch.state !== 'playing' || !duration) return watch;
  const isOver = position >= Math.min(end, duration);
  if (watch.isSent) return isOver ? watch : { ...watch, position, isSent: false };
  return isOver ? endPass({ ...watch, position }) : { ...watch, position };
}
