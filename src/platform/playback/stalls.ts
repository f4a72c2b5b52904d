import { AppState } from 'react-native';

import type { OpenEngine } from './media-player-engine';

/** Nobody waits longer (ms) for a sound or a film that neither plays nor loads. */
const PATIENCE = 10_000;
/** Milliseconds between reports of progress, where nobody else wants them. */
const REPORT_EVERY = 250;

const isAway = () => AppState.currentState === 'background' || AppState.currentState === 'inactive';

/**
 * Calls `giveUp` once a file stands still for too long. `lifeSign` gives a number that changes while it
 * plays or loads; `follow` looks at it, and begins the watch. Behind another app a file may rest.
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

/** Lets an engine tell an error when its file stalls. Playing on then loads the file again. */
export const withStallWatch =
  (open: OpenEngine): OpenEngine =>
  (file, tell, interval = REPORT_EVERY) => {
    let isWanted = false;
    let isLoaded = false;
    let isStale = false;

    const engine = open(
      file,
      (signal) => {
        if (signal.type === 'load') isLoaded = true;
        if (signal.type === 'progress' && isWanted) stall.follow();
        if (isLoaded && !isWanted) stall.stop();
        if (signal.type === 'end' || signal.type === 'error' || signal.type === 'refusal') {
          stall.stop();
        }
        tell(signal);
      },
      interval,
    );
    const stall = watchForStall(engine.lifeSign, () => {
      isLoaded = false;
      isStale = true;
      if (isWanted) tell({ type: 'error', message: 'The file has stalled.' });
    });

    return {
      ...engine,
      play() {
        isWanted = true;
        engine.play(isStale);
        isStale = false;
        stall.follow();
      },
      pause() {
        isWanted = false;
        // A request without an answer goes on being one, however short each try to play is.
        if (isLoaded) stall.stop();
        engine.pause();
      },
      release() {
        stall.stop();
        engine.release();
      },
    };
  };
