import { createAudioPlayer } from 'expo-audio';
import { createVideoPlayer, VideoView, type VideoPlayer } from 'expo-video';
import { useState } from 'react';
import { Platform } from 'react-native';

import { audioSession } from './audio-session';
import { useEngine, type Engine, type OpenEngine } from './media-player-engine';
import type { MediaPlayerProps } from './media-player-props';
import { watchForPause } from './pauses';

const FIT = { contain: 'contain', cover: 'cover', stretch: 'fill' } as const;

const openSound: OpenEngine = (file, tell, updateInterval) => {
  // Without `keepAudioSessionActive` the end of a sound would silence a recorder that has just started.
  const player = createAudioPlayer(file, { updateInterval, keepAudioSessionActive: true });
  let isWanted = false;
  let isLoaded = false;
  let isBuffering = false;

  const pause = watchForPause(
    () => isWanted && player.isLoaded && player.paused,
    () => tell({ type: 'pause' }),
  );
  const updates = player.addListener('playbackStatusUpdate', (status) => {
    // When the learner comes back to the app, the system resumes the players that it had stopped, even if
    // the app has paused this one since.
    if (status.playing && !isWanted) player.pause();
    pause.follow(status.playing);
    if (status.isLoaded && !isLoaded) {
      isLoaded = true;
      tell({ type: 'load', duration: status.duration });
    }
    if (status.isBuffering !== isBuffering) {
      isBuffering = status.isBuffering;
      tell({ type: 'buffer', isBuffering });
    }
    if (status.error) tell({ type: 'error', message: status.error });
    else if (status.didJustFinish) tell({ type: 'end' });
    else if (status.playing) tell({ type: 'progress', currentTime: status.currentTime });
  });
  const playOn = () => {
    pause.forget();
    try {
      if (isWanted) player.play();
    } catch {
      // A phone call is using the audio. If that goes on for long, `withStallWatch` reports an error.
    }
  };
  const leave = audioSession.join({ playOn });

  return {
    play(isAfresh) {
      isWanted = true;
      if (isAfresh) {
        isLoaded = false;
        player.replace(file);
      }
      playOn();
    },
    pause() {
      isWanted = false;
      player.pause();
    },
    seek(seconds) {
      // The zeros are tolerances. Without them, the player would go to wherever nearby is quickest.
      player.seekTo(seconds, 0, 0).then(
        () => tell({ type: 'seek', currentTime: seconds }),
        () => {},
      );
    },
    set({ rate, volume, muted }) {
      player.setPlaybackRate(rate);
      // On Android, unmuting a sound brings back its earlier volume, so the volume must be set last.
      player.muted = muted;
      player.volume = volume;
    },
    release() {
      leave();
      pause.forget();
      updates.remove();
      player.pause();
      player.remove();
      player.release();
    },
    lifeSign: () => audioSession.lifeSign(Number(player.isLoaded) + player.currentTime),
  };
};

function videoEngine(player: VideoPlayer, ...[file, tell, interval = 0]: Parameters<OpenEngine>) {
  let isWanted = false;
  let isLoaded = false;
  let asked = { rate: 1, muted: false };
  let done = asked;

  const mayPlay = () => isWanted && !audioSession.isRecording();
  /**
   * Applies the speed and the muting that were last set, but never during a recording. On iOS, either change
   * sets up the phone's audio again, which would end the recording.
   */
  const adjust = () => {
    const { rate, muted } = asked;
    const isOtherRate = rate !== done.rate;
    if (audioSession.isRecording() || (!isOtherRate && muted === done.muted)) return;
    audioSession.noteFilmChange();
    player.muted = muted;
    // On iOS, setting the speed also starts the film, even if the speed stays the same.
    if (isOtherRate) player.playbackRate = rate;
    if (!isWanted) player.pause();
    done = asked;
  };
  const pause = watchForPause(
    () => mayPlay() && !player.playing && player.status === 'readyToPlay',
    () => tell({ type: 'pause' }),
  );
  const playOn = () => {
    pause.forget();
    adjust();
    if (mayPlay()) player.play();
  };
  const rest = () => {
    if (isWanted) audioSession.noteFilmChange();
    player.pause();
  };
  const leave = audioSession.join({ playOn, rest });
  // The film's view will appear soon, which changes the phone's audio.
  audioSession.noteFilmChange();
  player.timeUpdateEventInterval = interval / 1000;
  player.preservesPitch = true;
  // Otherwise, on Android, a film and another sound of the app would stop each other for good.
  if (Platform.OS === 'android') player.audioMixingMode = 'mixWithOthers';

  const load = (duration: number) => {
    if (!isLoaded) tell({ type: 'load', duration });
    isLoaded = true;
  };
  player.addListener('sourceLoad', ({ duration }) => {
    // iOS also reports this event for a film that couldn't be loaded.
    if (player.status !== 'error') load(duration);
  });
  player.addListener('timeUpdate', ({ currentTime }) => {
    pause.follow(isWanted && player.playing);
    tell({ type: 'progress', currentTime });
  });
  player.addListener('playToEnd', () => tell({ type: 'end' }));
  player.addListener('playingChange', ({ isPlaying }) => {
    // On iOS, the library sometimes loads a film again when the learner comes back to the app. It then
    // resumes the film, even if the app has paused it in the meantime.
    if (isPlaying && !mayPlay()) player.pause();
    pause.follow(isPlaying);
  });
  player.addListener('statusChange', ({ status, error }) => {
    pause.forget();
    if (status === 'error') tell({ type: 'error', message: error?.message ?? 'No such file' });
    else if (status !== 'idle') tell({ type: 'buffer', isBuffering: status === 'loading' });
    // On a slow line, iOS leaves out the event above.
    if (status === 'readyToPlay' && player.duration > 0) load(player.duration);
  });

  const engine: Engine = {
    async play(isAfresh) {
      isWanted = true;
      // If this fails, too, the player's `statusChange` event reports it.
      if (isAfresh) {
        isLoaded = false;
        await player.replaceAsync(file).catch(() => {});
      }
      playOn();
    },
    pause() {
      rest();
      isWanted = false;
    },
    seek(seconds) {
      player.currentTime = seconds;
      // The player doesn't report when it has reached the position.
      setTimeout(() => tell({ type: 'seek', currentTime: seconds }), 0);
    },
    set({ rate, volume, muted }) {
      player.volume = volume;
      asked = { rate, muted };
      adjust();
    },
    release() {
      leave();
      pause.forget();
      isWanted = false;
      player.release();
    },
    lifeSign: () =>
      audioSession.lifeSign(player.duration + player.currentTime + player.bufferedPosition),
  };
  return engine;
}

function Sound(props: MediaPlayerProps) {
  useEngine(openSound, props);
  return null;
}

function Video(props: MediaPlayerProps) {
  const { resizeMode = 'contain', style, onReadyForDisplay } = props;
  const [player, setPlayer] = useState<VideoPlayer>();
  useEngine(
    (file, ...rest) => {
      const opened = createVideoPlayer(file);
      setPlayer(opened);
      return videoEngine(opened, file, ...rest);
    },
    // The system stops a video in the background and wouldn't start it again, so the engine has to pause and
    // resume it.
    { ...props, playInBackground: false },
  );
  return (
    <VideoView
      player={player}
      style={style}
      pointerEvents="none"
      contentFit={FIT[resizeMode]}
      nativeControls={false}
      // The other surface type ignores rounded corners.
      surfaceType="textureView"
      onFirstFrameRender={onReadyForDisplay}
    />
  );
}

export function MediaPlayer(props: MediaPlayerProps) {
  if (props.audioOnly) return <Sound {...props} />;
  const { source } = props;
  // Another file gets a new player and a new view, because a view must not outlive its player.
  return <Video key={typeof source === 'object' ? source.uri : source} {...props} />;
}
