import type { Engine, OpenEngine } from './media-player-engine';

/** Plays a file with an audio or video element of the page. */
export function openOn(
  element: HTMLMediaElement,
  ...[file, tell, interval]: Parameters<OpenEngine>
): Engine {
  const listening = new AbortController();
  let isWanted = false;
  let isShown = false;
  let ticker: ReturnType<typeof setInterval> | undefined;

  const on = (name: keyof HTMLMediaElementEventMap, listen: () => void) =>
    element.addEventListener(name, listen, { signal: listening.signal });

  const show = () => {
    if (!isShown) tell({ type: 'display' });
    isShown = true;
  };
  const refuse = () => {
    if (!isWanted || !element.paused) return;
    tell({ type: 'refusal' });
    // Some browsers load no picture until the learner presses something. Nobody should wait for that, so the
    // picture counts as shown.
    show();
  };
  const tellProgress = () => {
    if (!element.paused) tell({ type: 'progress', currentTime: element.currentTime });
  };
  const start = () => {
    // If the file can't be played, the element's `error` event reports it.
    element.play().catch(({ name }: DOMException) => {
      if (name !== 'NotAllowedError') return;
      refuse();
      // Safari blocks playback if the last press was too long ago. Unless the player is paused by then, the
      // next click starts the file.
      document.addEventListener('click', startLate, {
        once: true,
        capture: true,
        signal: listening.signal,
      });
    });
  };
  const startLate = () => {
    if (isWanted && element.paused) start();
  };
  const halt = () => {
    isWanted = false;
    clearInterval(ticker);
    element.pause();
  };

  on('loadedmetadata', () => tell({ type: 'load', duration: element.duration }));
  on('loadeddata', show);
  on('waiting', () => tell({ type: 'buffer', isBuffering: true }));
  on('playing', () => tell({ type: 'buffer', isBuffering: false }));
  on('seeked', () => tell({ type: 'seek', currentTime: element.currentTime }));
  // The browser reports the end of a file a moment late. If a seek has begun by then, the end no longer
  // counts, and neither does the pause that comes with it.
  on('pause', () => {
    if (!element.ended && !element.seeking && !element.error) refuse();
  });
  on('ended', () => {
    if (!element.seeking) tell({ type: 'end' });
  });
  on('error', () => tell({ type: 'error', message: element.error?.message || 'No such file' }));
  element.src = String(file);

  return {
    play(isAfresh) {
      isWanted = true;
      clearInterval(ticker);
      if (interval) ticker = setInterval(tellProgress, interval);
      if (isAfresh) element.load();
      start();
    },
    pause: halt,
    seek(seconds) {
      element.currentTime = seconds;
    },
    set({ rate, volume, muted }) {
      // Loading the file again after an error resets the speed to this default.
      element.defaultPlaybackRate = rate;
      element.playbackRate = rate;
      element.volume = volume;
      element.muted = muted;
    },
    release() {
      listening.abort();
      halt();
      // Also ends the download.
      element.removeAttribute('src');
      element.load();
    },
    lifeSign() {
      const { readyState, currentTime, buffered } = element;
      return readyState + currentTime + (buffered.length && buffered.end(buffered.length - 1));
    },
  };
}

/**
 * Sound elements that are free to be used again. Safari may block a new element. Once an element has played
 * or loaded right after a touch, it may play at any time.
 */
const idle: HTMLAudioElement[] = [];

/** How many elements are kept ready: more than a screen uses between two presses. */
const SPARE = 4;

function makeReady() {
  while (idle.length < SPARE) idle.push(new Audio());
  idle.forEach((element) => element.load());
}

export const openSound: OpenEngine = (...file) => {
  // The one that has waited longest, because a click has made it ready since.
  const element = idle.shift() ?? new Audio();
  const engine = openOn(element, ...file);
  const release = () => {
    engine.release();
    idle.push(element);
  };
  document.addEventListener('click', makeReady, { once: true, capture: true });
  return { ...engine, release };
};
