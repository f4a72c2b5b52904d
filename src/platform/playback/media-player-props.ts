import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A bundled file, or the URL of a file on the device or on the internet. */
type MediaSource = number | string | { uri: string };

export interface MediaPlayerHandle {
  /**
   * Jumps to a position, given in seconds. A player that isn't paused plays on from there, even after its
   * end. A position past the end leads to the last moment, so that `onEnd` is still called.
   */
  seek: (seconds: number) => void;
}

/**
 * Plays one file, even while the phone is set to silent. It has no controls and does what its props say,
 * with three exceptions: it pauses together with the screen around it, another voice cuts it off, and it
 * can't be heard while the microphone is open.
 */
export interface MediaPlayerProps {
  ref?: Ref<MediaPlayerHandle>;
  /** A new source replaces the old one, and plays from its start. */
  source: MediaSource;
  /** Plays only the sound. The player takes no space on the screen. */
  audioOnly?: boolean;
  /** The file plays unless this is set. If it is resumed at its end or after an error, it starts over. */
  paused?: boolean;
  /** Playback speed. 1 is normal, and 0 pauses. Voices keep their pitch. */
  rate?: number;
  /** From 0 to 1. */
  volume?: number;
  muted?: boolean;
  /** Starts over at each end, which `onEnd` still reports. */
  repeat?: boolean;
  /** How the picture fills the player. */
  resizeMode?: 'contain' | 'cover' | 'stretch';
  /**
   * After an error, resumes where the file was interrupted instead of starting over. Useful for long files.
   */
  keepsPlace?: boolean;
  /**
   * Set for a sound that accompanies others, such as background noise or a film's second track. It doesn't
   * cut off any voice.
   */
  playsAlong?: boolean;
  /**
   * Set this if something waits for `onEnd`. If another voice or the microphone cuts off this player,
   * `onEnd` is then called once all is quiet and no window covers the player. It is also called if a phone
   * pauses the player, for example because a headset was unplugged. Without this prop, `onPlaybackRefused` is
   * called at once instead.
   */
  endsWhenCutOff?: boolean;
  /**
   * Keeps playing while another browser tab is in front. Phones pause the file anyway until the learner is
   * back.
   */
  playInBackground?: boolean;
  /** Keeps playing under the system's own panels and notifications, on iOS. */
  playWhenInactive?: boolean;
  /** Milliseconds between progress events. */
  progressUpdateInterval?: number;
  style?: StyleProp<ViewStyle>;

  /** Called when the length is known. `duration` is in seconds, and 0 for a live stream. */
  onLoad?: (event: { duration: number }) => void;
  /** Called when the first picture is shown. */
  onReadyForDisplay?: () => void;
  /** Only called while the file plays. */
  onProgress?: (event: { currentTime: number }) => void;
  /** Called when the player has to wait for data, and when it has enough again. */
  onBuffer?: (event: { isBuffering: boolean }) => void;
  /** Called after a seek, with the new position. */
  onSeek?: (event: { currentTime: number }) => void;
  onEnd?: () => void;
  onError?: (error: { message: string }) => void;
  /**
   * Called when the player is silent although it isn't paused: the learner hasn't touched the page yet, a
   * headset was unplugged, another voice has started, or the microphone was opened. Not called at the end of
   * the file. If there is a play button, set `paused` now, so that the button's next press plays. If
   * `paused` isn't set, a file that the browser has blocked starts with the learner's next press anywhere on
   * the page.
   */
  onPlaybackRefused?: () => void;
}
