import { useEffect, useEffectEvent, useReducer, useRef } from 'react';

import { DD_RUM_SERVICE } from '#/constants/tracking';
import { useDueEvent } from '#/hooks/due-event';
import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerProps } from '#/platform/playback/media-player-props';
import { monitoring } from '#/services/monitoring';

import {
  passedMark,
  startWatch,
  watchStalls,
  type StallEvent,
  type StallRules,
  type StallWatch,
} from './playback-watch';

/** How the reports of audio players and of video players differ. */
interface Kind extends StallRules {
  service: 'audio' | 'video';
  /** The `source` under which the loading time is reported. */
  loadingSource: string;
  reportsSpeed: boolean;
  /** Ignores an error that is the same as the last one. */
  dropsRepeatedErrors: boolean;
}

const AUDIO: Kind = {
  service: DD_RUM_SERVICE.AUDIO,
  loadingSource: 'api',
  reportsSpeed: true,
  dropsRepeatedErrors: false,
  checks: 3,
  isRepeated: false,
};

const VIDEO: Kind = {
  service: DD_RUM_SERVICE.VIDEO,
  loadingSource: 'video',
  reportsSpeed: false,
  dropsRepeatedErrors: true,
  checks: 5,
  isRepeated: true,
};

/**
 * Calls `report` when the player makes no progress. The returned function has to be called with the player's
 * events.
 */
function useStallWatch(rules: StallRules, file: string | undefined, report: () => void) {
  const [{ stalls, due }, see] = useReducer(
    (watch: StallWatch, event: StallEvent) => watchStalls(watch, event, rules),
    rules,
    startWatch,
  );
  useDueEvent(due, see);
  useEffect(() => see('newFile'), [file]);

  const reportStall = useEffectEvent(report);
  useEffect(() => {
    if (stalls > 0) reportStall();
  }, [stalls]);
  return see;
}

type Props = MediaPlayerProps & { kind: Kind };

/** The platform's player, which also reports its progress and its errors to the monitoring service. */
function TrackedPlayer({ kind, ...player }: Props) {
  const { source, paused = false, rate, onLoad, onProgress, onBuffer, onError, onEnd } = player;
  const { service } = kind;
  const videoUrl = typeof source === 'object' ? source.uri : undefined;
  const step = (name: string) => ({ service, interaction_flow: name, source: service });

  // Times are in seconds. Until the file has loaded, it counts as one second long.
  const playback = useRef({ duration: 1, position: 0, reported: 0, lastError: '' });
  const movedAt = useRef(0);
  const where = () => ({
    videoUrl,
    currentTime: playback.current.position,
    duration: playback.current.duration,
  });

  const see = useStallWatch(kind, videoUrl, () =>
    monitoring.addError(`${service}_playback_stuck`, {
      videoUrl,
      currentTime: playback.current.position,
      stuckDuration: (Date.now() - movedAt.current) / 1000,
    }),
  );

  const reportLoading = useEffectEvent(() => {
    movedAt.current = Date.now();
    const name = `${service}_loading`;
    monitoring.startAction(name, { ...step(name), source: kind.loadingSource });
  });
  useEffect(() => reportLoading(), []);

  const reportPause = useEffectEvent(() => {
    // Lets the same error be reported again after a new try.
    playback.current.lastError = '';
    const name = paused ? `${service}_paused` : `${service}_resumed`;
    monitoring.addAction(name, { service, ...where() });
  });
  useEffect(() => reportPause(), [paused]);

  const reportSpeed = useEffectEvent(() => {
    if (kind.reportsSpeed)
      monitoring.addAction('change_speed_audio', { service, ...where(), rate });
  });
  useEffect(() => reportSpeed(), [rate]);

  return (
    <MediaPlayer
      {...player}
      onLoad={(event) => {
        see('load');
        onLoad?.(event);
        const name = `${service}_loading`;
        monitoring.stopAction(name, { ...step(name), duration: event.duration });
        playback.current.duration = event.duration;
      }}
      onProgress={(event) => {
        onProgress?.(event);
        see('progress');
        const { currentTime } = event;
        const { duration, reported } = playback.current;
        playback.current.position = currentTime;
        movedAt.current = Date.now();
        const percentageWatched = passedMark(currentTime, duration, reported);
        if (percentageWatched === undefined) return;
        playback.current.reported = currentTime;
        const name = `${service}_playback_progress`;
        monitoring.addAction(name, {
          ...step(`${name}_${percentageWatched}`),
          duration,
          videoUrl,
          percentageWatched,
        });
      }}
      onBuffer={(event) => {
        onBuffer?.(event);
        const name = `${service}_buffer`;
        if (event.isBuffering) monitoring.addAction(name, { ...step(name), is_buffering: true });
      }}
      onError={(error) => {
        const { lastError } = playback.current;
        if (kind.dropsRepeatedErrors && error.message === lastError) return;
        playback.current.lastError = error.message;
        onError?.(error);
        const name = `${service}_loading_error`;
        monitoring.addError(name, { ...step(name), videoUrl, error });
      }}
      onEnd={() => {
        see('end');
        onEnd?.();
        const name = `${service}_completed`;
        monitoring.addAction(name, { ...step(name), duration: playback.current.duration });
      }}
    />
  );
}

/** Plays a sound. Takes up no space on the screen. */
export const TrackedAudioPlayer = (props: MediaPlayerProps) => (
  <TrackedPlayer kind={AUDIO} audioOnly {...props} />
);

export const TrackedVideoPlayer = (props: MediaPlayerProps) => (
  <TrackedPlayer kind={VIDEO} {...props} />
);
