import type { VideoState } from '#/platform/playback/embedded-video-messages';

/** The part of a video in which a sentence is said, in seconds. */
export interface ClipWindow {
  start: number;
  end: number;
}

/** What the player tells of a clip. The length is 0 until the video has started. */
export type ClipNews = { state: VideoState } | { currentTime: number; duration: number };

export interface ClipWatch {
  state?: VideoState;
  /** Where the video last stood (seconds). */
  position: number;
  /** It is on its way to the window's start. What the player tells until then is of no account. */
  isSent: boolean;
  /** How often the window has been played. */
  passes: number;
}

/** What is heard before and after the sentence (seconds). */
const MARGIN = 2;
/** A clip gives way to the next one after these. */
const PASSES = 3;
/** This close to the window's start (seconds), going there would only make the video load again. */
const AT_START = 0.5;

export const newWatch: ClipWatch = { position: 0, isSent: false, passes: 0 };

export const windowOf = (startTime: number, endTime: number): ClipWindow => ({
  start: Math.max(0, startTime - MARGIN),
  end: endTime + MARGIN,
});

type Watched = ClipWatch & {
  /** Play the window from its start; "next" asks for the next clip as well. */
  todo?: 'again' | 'next';
};

const send = (watch: ClipWatch): Watched => ({ ...watch, isSent: true, todo: 'again' });

function endPass(watch: ClipWatch): Watched {
  const passes = watch.passes + 1;
  const isOver = passes >= PASSES;
  return { ...send({ ...watch, passes: isOver ? 0 : passes }), todo: isOver ? 'next' : 'again' };
}

/** Follows a clip through its passes. */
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
        // Its last position may have ended the pass already.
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
