import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useReducer,
  useRef,
  useState,
} from 'react';

import { useDueEvent } from '#/hooks/due-event';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';

import { usePauseRules } from '../pause-rules';
import { canSeek } from './seeking';
import type { GlobalVideoProps } from './video-props';
import { jumpFrom, startState, videoState, type HidingRule } from './video-state';

/** Keeps the state of a video, which the learner, the parent component and the player itself can change. */
export function useVideo(
  {
    ref,
    uri,
    startAfter,
    onReady,
    onChangePause,
    onTouch,
    getTimeNow,
    getPauseState,
    onError,
  }: GlobalVideoProps,
  hiding?: HidingRule,
) {
  const player = useRef<MediaPlayerHandle>(null);
  const [state, send] = useReducer(videoState, startAfter, (after) => startState(after, hiding));
  const { isPaused, time, duration, hasFailed } = state;
  useDueEvent(state.startDue, send);
  useDueEvent(state.tickDue, send);
  useDueEvent(state.buildDue, send);
  const isAway = usePauseRules(() => send({ type: 'hold' }));

  const [shownUri, setShownUri] = useState(uri);
  if (shownUri !== uri) {
    setShownUri(uri);
    send({ type: 'newVideo' });
  }

  const tellTime = useEffectEvent(() => getTimeNow?.(time));
  useEffect(() => {
    tellTime();
  }, [time]);
  const tellPause = useEffectEvent(() => getPauseState?.(isPaused));
  useEffect(() => {
    tellPause();
  }, [isPaused]);

  const fail = () => {
    send({ type: 'fail' });
    onError?.();
  };
  const missFile = useEffectEvent(fail);
  useEffect(() => {
    if (!uri && !hasFailed) missFile();
  }, [uri, hasFailed]);

  /** True from a seek until the player has arrived. The positions that it reports meanwhile are old. */
  const isOnItsWay = useRef(false);
  const seek = (seconds: number) => {
    // A player that has loaded nothing doesn't seek, so it would never arrive.
    isOnItsWay.current = duration > 0;
    player.current?.seek(seconds);
  };
  const arrive = () => {
    isOnItsWay.current = false;
  };

  const changePause = (next = !isPaused, showsControls = true) => {
    onChangePause?.(next);
    send({ type: 'pause', isPaused: next, showsControls });
  };
  const playVideo = (play: boolean, isMuted = false) => {
    send({ type: 'startOver', isPaused: !play, isMuted });
    seek(0);
  };
  const playTo = (seconds: number) => {
    if (!canSeek) return;
    seek(seconds);
    send({ type: 'move', time: seconds });
  };
  const handleChangeLoading = (isLoading = false) => {
    send({ type: 'loading', isLoading });
    if (!isLoading) onReady?.();
  };
  useImperativeHandle(ref, () => ({ changePause, playVideo, playTo, handleChangeLoading }));

  const jump = (direction: 'back' | 'forward') => {
    if (!canSeek) return;
    const goal = jumpFrom(state, direction);
    seek(goal);
    send({ type: 'jump', time: goal });
    onTouch?.();
  };

  const load = (length: number) => {
    arrive();
    send({ type: 'load', duration: length });
    // Continues from the same position if this player replaces one that has failed.
    if (time > 0) seek(time);
  };
  const end = () => {
    playVideo(false);
    if (!canSeek) send({ type: 'wearOut' });
  };

  return {
    player,
    state,
    /**
     * Whether the learner is away from the video. It must then stay paused, whatever the parent component
     * wants.
     */
    isAway,
    send,
    changePause,
    playTo,
    handleChangeLoading,
    jump,
    load,
    end,
    /** The callbacks to pass to the player that shows the video. */
    playerEvents: {
      onProgress({ currentTime }: { currentTime: number }) {
        if (!isOnItsWay.current) send({ type: 'move', time: currentTime });
      },
      onSeek: arrive,
      onError: fail,
      onPlaybackRefused: () => send({ type: 'hold' }),
    },
  };
}
