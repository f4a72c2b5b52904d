import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { MediaPlayerProps } from '#/platform/playback/media-player-props';

export interface GlobalVideoHandle {
  /** Pauses or plays the video. Toggles if `paused` is left out. */
  changePause: (paused?: boolean, showControls?: boolean) => void;
  /** Goes back to the start, and either plays from there or stays paused. */
  playVideo: (play: boolean, mute?: boolean) => void;
  playTo: (seconds: number) => void;
  /** Sets whether the video is loading. If `loading` is left out, the video counts as ready. */
  handleChangeLoading: (loading?: boolean) => void;
}

/** Props that are passed on to the player. They override what the controls have set. */
type PlayerProps = Omit<
  MediaPlayerProps,
  'ref' | 'source' | 'audioOnly' | 'style' | Extract<keyof MediaPlayerProps, `on${string}`>
>;

export interface GlobalVideoProps extends PlayerProps {
  ref?: Ref<GlobalVideoHandle>;
  /** The video's address. If there is none, `onError` is called. */
  uri?: string | false | null;
  /**
   * Milliseconds until the video first plays by itself. If absent, it plays at once. A press plays it
   * sooner. With `Infinity`, only a press or the parent component plays it.
   */
  startAfter?: number;
  /** The subtitle modes to choose from. The parent component draws the subtitles. */
  CC?: readonly string[];
  changeSubTitle?: (mode: string) => void;
  /** The speeds to choose from. The video begins with the second one. */
  speeds?: readonly number[];
  onChangeSpeed?: (rate: number) => void;
  isShowSubTitle?: boolean;
  isShowSpeed?: boolean;
  isShowIconLeftRight?: boolean;
  /** Whether there are buttons over the video. True by default. */
  isShowIconController?: boolean;
  /** Shows the time as a slider instead of a plain line. */
  showSliderTimer?: boolean;
  disableSliderTimer?: boolean;
  isShowSliderTimer?: boolean;
  /**
   * Pauses the video under a window, like everything around it. By default, a playing video continues there.
   */
  rests?: boolean;
  /** Called when the first picture is visible. */
  onReady?: () => void;
  /** Called before the video is paused or played by its controls or through `changePause`. */
  onChangePause?: (paused: boolean) => void;
  /** Called at the end, once the video is back at its start and paused. */
  onEnded?: () => void;
  /** Called each time the video fails to play. A browser's refusal to play doesn't count. */
  onError?: () => void;
  /** Called when the learner has played or paused the video, jumped in it, or hidden the controls. */
  onTouch?: () => void;
  onChangeDuration?: (seconds: number) => void;
  getTimeNow?: (seconds: number) => void;
  getPauseState?: (paused: boolean) => void;
  /** The style of the video's frame. */
  style?: StyleProp<ViewStyle>;
}
