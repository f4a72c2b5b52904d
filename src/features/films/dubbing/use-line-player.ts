import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useTimers } from '#/hooks/timers';
import { canSeek } from '#/media/players/GlobalVideoComponent/seeking';
import type { GlobalVideoHandle } from '#/media/players/GlobalVideoComponent/video-props';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';

import { hasPlayed, type DubbedLine } from './logic/lines';

/**
 * Which players of a line are playing: the film, its background sounds without the voices, and the learner's
 * own voice.
 */
interface Playing {
  clip?: boolean;
  /** Whether the film plays without its sound. */
  isMuted?: boolean;
  background?: boolean;
  voice?: boolean;
}

/**
 * In milliseconds: the delay before a line starts, and how long before the line's end the film and the
 * background sounds stop.
 */
const STARTS_AFTER = 100;
const STOPS_BEFORE = 500;
const BACKGROUND_STOPS_BEFORE = 25;

const SILENCE: Playing = {};

/** Plays one line of a film, as it is or as the learner has dubbed it. */
export function useLinePlayer(line: DubbedLine | undefined, rate: number) {
  const clip = useRef<GlobalVideoHandle>(null);
  const background = useRef<MediaPlayerHandle>(null);
  const voice = useRef<MediaPlayerHandle>(null);
  const [playing, setPlaying] = useState(SILENCE);
  const after = useTimers();
  const callOff = useRef(() => {});

  // Rewinds the film once it is paused. If it were still playing, the line's first sound would be heard
  // again.
  const isRunning = !!playing.clip;
  const rewind = useEffectEvent(() => {
    if (line) clip.current?.playTo(line.start_time / 1000);
  });
  useEffect(() => {
    if (!isRunning) rewind();
  }, [isRunning]);

  const end = (part: keyof Playing) => setPlaying((before) => ({ ...before, [part]: false }));
  const stop = () => {
    callOff.current();
    setPlaying(SILENCE);
  };

  function start(parts: Playing) {
    if (!line) return;
    const { start_time, end_time } = line;
    const seconds = start_time / 1000;
    clip.current?.playTo(seconds);
    // Restarts a film that the browser has refused to play, or that has failed.
    clip.current?.changePause(false, false);
    setPlaying(parts);
    if (!parts.background) return;
    if (canSeek) background.current?.seek(seconds);
    voice.current?.seek(0);
    const length = (end_time - start_time) / rate;
    callOff.current = after(length - BACKGROUND_STOPS_BEFORE, () => end('background'));
  }
  function startSoon(parts: Playing) {
    stop();
    callOff.current = after(STARTS_AFTER, () => start(parts));
  }

  return {
    clip,
    background,
    voice,
    playing,
    end,
    stop,
    play: () => startSoon({ clip: true }),
    /** Plays the film without sound while the learner speaks. It starts without the usual delay. */
    playMuted: () => start({ clip: true, isMuted: true }),
    /**
     * Plays the line as the learner has dubbed it. An old phone plays only the sound, because it can't
     * rewind the film.
     */
    playDubbed: () => startSoon({ clip: canSeek, isMuted: true, background: true, voice: true }),
    /** Called with the film's position, in seconds. Stops the film once it has played the line. */
    follow(seconds: number) {
      if (isRunning && line && hasPlayed(line, seconds * 1000, STOPS_BEFORE)) end('clip');
    },
  };
}
