import { use, useEffect, useImperativeHandle, useReducer, type Ref } from 'react';

import { VOLUME } from '#/constants/media';
import { StandsStill } from '#/hooks/timers';
import { MediaPlayer } from '#/platform/playback/media-player';

import { dueAt, replayDub, startReplay, type Take } from './replay';

export interface ReplayHandle {
  /** Where the film is, in seconds: at each of its reports, and when somebody has moved it. */
  follow: (seconds: number) => void;
}

interface Props {
  ref?: Ref<ReplayHandle>;
  /** In the order of the film. */
  takes: readonly Take[];
  /** Whether the film does. */
  isPlaying: boolean;
}

/** Lets the learner's takes sound over a film, each at its line. It has nothing to show. */
export function ReplayedTakes({ ref, takes, isPlaying }: Props) {
  const [replay, send] = useReducer(replayDub, takes, startReplay);

  useImperativeHandle(ref, () => ({
    follow: (seconds) => send({ type: 'move', position: seconds * 1000, now: performance.now() }),
  }));
  const isMoving = isPlaying && !use(StandsStill);
  useEffect(() => send({ type: 'play', isPlaying: isMoving, now: performance.now() }), [isMoving]);

  const due = dueAt(replay);
  const { next, players } = replay;
  useEffect(() => {
    if (due === undefined) return undefined;
    const wait = Math.max(due - performance.now(), 0);
    const timer = setTimeout(send, wait, { type: 'begin', take: next });
    return () => clearTimeout(timer);
  }, [due, next]);

  return players.map((player) => {
    if (!player) return null;
    const { id, take, isStarted } = player;
    const end = () => {
      // One that can't be loaded is tried once more at its line.
      if (isStarted) send({ type: 'end', id });
    };
    return (
      // Not a tracked player: one that waits for its line would pass for a player that is stuck.
      <MediaPlayer
        key={id}
        audioOnly
        playsAlong
        source={takes[take]!.uri}
        rate={takes[take]!.rate}
        volume={VOLUME}
        paused={!isPlaying || !isStarted}
        onEnd={end}
        onError={end}
      />
    );
  });
}
