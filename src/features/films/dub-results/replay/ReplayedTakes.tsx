import { use, useEffect, useImperativeHandle, useReducer, type Ref } from 'react';

import { VOLUME } from '#/constants/media';
import { StandsStill } from '#/hooks/timers';
import { MediaPlayer } from '#/platform/playback/media-player';

import { dueAt, replayDub, startReplay, type Take } from './replay';

export interface ReplayHandle {
  /** Call this with the film's position, in seconds, whenever the film reports it or has been moved. */
  follow: (seconds: number) => void;
}

interface Props {
  ref?: Ref<ReplayHandle>;
  /** The takes, in the order of the film. */
  takes: readonly Take[];
  /** Whether the film is playing. */
  isPlaying: boolean;
}

/** Plays the learner's takes over a film, each at its line. It renders nothing visible. */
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
      // An error is ignored while the take loads in advance, because the player tries again when the line
      // begins.
      if (isStarted) send({ type: 'end', id });
    };
    return (
      // This isn't a `TrackedAudioPlayer`, because monitoring would report a player that waits for its line
      // as stuck.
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
