import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { MediaPlayerProps } from '#/platform/playback/media-player-props';

export interface GlobalVideoHandle {
  /** Without a value it toggles. */
  changePause: (paused?: boolean, showControls?: boolean) => void;
  /** From the start, or back to it. */
  playVideo: (play: boolean, mute?: boolean) => void;
  playTo: (seconds: number) => void;
  /** Without a value the video counts as ready. */
  handleChangeLoading: (loading?: boolean) => void;
}

/** What the player itself can be told; here it wins over the controls. */
type PlayerProps = Omit<
  MediaPlayerProps,
  'ref' | 'source' | 'audioOnly' | 'style' | Extract<keyof MediaPlayerProps, `on${string}`>
>;

export interface GlobalVideoProps extends PlayerProps {
  ref?: Ref<GlobalVideoHandle>;
  /** Nothing plays without one: that is an error. */
  uri?: string | false | null;
  /**
   * Milliseconds before it first plays by itself, without it at once. A press plays it sooner; with
   * `Infinity`, only a press or the host does.
   */
  startAfter?: number;
  /** The subtitle modes to choose from. The host draws the subtitles. */
  CC?: readonly string[];
  changeSubTitle?: (mode: string) => void;
  /** The speeds to choose from; the second one is the first to be played. */
  speeds?: readonly number[];
  onChangeSpeed?: (rate: number) => void;
  isShowSubTitle?: boolean;
  isShowSpeed?: boolean;
  isShowIconLeftRight?: boolean;
  /** Without it the video shows no controls at all. */
  isShowIconController?: boolean;
  /** A slider in place of the line that shows the time. */
  showSliderTimer?: boolean;
  disableSliderTimer?: boolean;
  isShowSliderTimer?: boolean;
  /** It stands still under a window, with what plays along. Otherwise one that plays goes on there. */
  rests?: boolean;
  /** The first picture shows. */
  onReady?: () => void;
  /** Before the controls or the handle pause the video or let it play. */
  onChangePause?: (paused: boolean) => void;
  /** By then the video stands paused at its start. */
  onEnded?: () => void;
  /** At each try that fails. A play that the browser refuses is none. */
  onError?: () => void;
  /** The learner has used the controls. */
  onTouch?: () => void;
  onChangeDuration?: (seconds: number) => void;
  getTimeNow?: (seconds: number) => void;
  getPauseState?: (paused: boolean) => void;
  /** The place of the video. */
  style?: StyleProp<ViewStyle>;
}
