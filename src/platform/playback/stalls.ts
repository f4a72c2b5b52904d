import { AppState } from 'react-native';

import type { OpenEngine } from './media-player-engine';

/** How long a sound or a film may neither play nor load, in milliseconds, before it counts as stalled. */
const PATIENCE = 10_000;
/** Milliseconds between progress reports if only the stall watch needs them. */
const REPORT_EVERY = 250;

/** Whether another app, a call or a panel of the system is in front. */
export const isAway = () =>
  AppState.currentState === 'background' || AppState.currentState === 'inactive';

/**
 * Calls `giveUp` once a file has stalled. `lifeSign` returns a number that changes while the file plays or
 * loads. Call the returned `follow` at the start and at each progress report: it restarts the timeout if
 * that number has changed. While another app is in front, no file counts as stalled.
 */
export function watchForStall(lifeSign: () => number, giveUp: () => void) {
  let last: number | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function follow() {
    const now = lifeSign();
    if (now === last) return;
    last = now;
    clearTimeout(timer);
    timer = setTimeout(look, PATIENCE);
  }
  function look() {
    const isStill = lifeSign() === last && !isAway();
    last = undefined;
    if (isStill) giveUp();
    else follow();
  }
  function stop() {
    last = undefined;
    clearTimeout(timer);
  }
  return { follow, stop };
}

/**
 * Makes an engine report an error when its file stalls. After this or any other error, the next `play` loads
 * the file again.
 */
export const withStallWatch =
  (open: OpenEngine): OpenEngine =>
  (file, tell, interval = REPORT_EVERY) => {
    let isWanted = false;
    let isLoaded = false;
    let isStale = false;

    const engine = open(
      file,
      (signal) => {
        if (signal.type === 'load' || signal.type === 'error') {
          isLoaded = signal.type === 'load';
          isStale = !isLoaded;
        }
        if (signal.type === 'progress' && isWanted) stall.follow();
        if (isLoaded && !isWanted) stall.stop();
        if (signal.type === 'end' || signal.type === 'error' || signal.type === 'refusal') {
          stall.stop();
        }
        // While a file is loaded again, its position is 0.
        if (isLoaded || signal.type !== 'progress') tell(signal);
      },
      interval,
    );
    const stall = watchForStall(engine.lifeSign, () => {
      isStale = true;
      if (isWanted) tell({ type: 'error', message: 'The file has stalled.' });
    });

    return {
      ...engine,
      play() {
        isWanted = true;
        if (isStale) {
          isLoaded = false;
          stall.stop();
        }
        engine.play(isStale);
        isStale = false;
        stall.follow();
      },
      pause() {
        isWanted = false;
        // A file that hasn't loaded yet is still watched while it is paused. Otherwise a request without an
        // answer would never be noticed if each attempt to play was short.
        if (isLoaded) stall.stop();
        engine.pause();
      },
      release() {
        stall.stop();
        engine.release();
      },
    };
  };
