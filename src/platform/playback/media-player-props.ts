import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A packaged file, or the address of one on the device or from the net. */
export type MediaSource = number | string | { uri: string };

export interface MediaPlayerHandle {
  /**
   * Goes to a position, given in seconds. A player that is not paused plays on from there, also after
   * its end. A position past the end leads to the last moment, so that the end still comes.
   */
  seek: (seconds: number) => void;
}

/**
 * Plays one file, also while the phone is set to silent. It has no controls and obeys its props, but for
 * three things: it stands still with what lies around it, another voice cuts it off, and while the
 * microphone is open it is not heard.
 */
export interface MediaPlayerProps {
  ref?: Ref<MediaPlayerHandle>;
  /** Another file takes the place of the first, and begins at its start. */
  source: MediaSource;
  /** Nothing to show: the player takes no room on the screen. */
  audioOnly?: boolean;
  /** Plays unless this is set. Unpaused at its end, or after an error, it starts over. */
  paused?: boolean;
  /** 1 is the file's own speed; voices keep their pitch at every speed. 0 stands still. */
  rate?: number;
  /** From 0 to 1. */
  volume?: number;
  muted?: boolean;
  /** Starts over at each end, which `onEnd` still reports. */
  repeat?: boolean;
  /** How the picture fills its place. */
  resizeMode?: 'contain' | 'cover' | 'stretch';
  /** After an error the next try goes on from where it was: for what is too long to begin again. */
  keepsPlace?: boolean;
  /** Belongs to what is heard: the sounds of a place, a film's second track. It silences nobody. */
  playsAlong?: boolean;
  /**
   * For a host that waits for the end: cut off by another voice or the microphone, it tells its end when
   * that is done, and no window lies above it. Otherwise it is told as refused.
   */
  endsWhenCutOff?: boolean;
  /** Goes on while another page of the browser is in front. A phone holds it until the learner is back. */
  playInBackground?: boolean;
  /** Goes on under the system's own panels and notices, on iOS. */
  playWhenInactive?: boolean;
  /** Milliseconds between progress events. */
  progressUpdateInterval?: number;
  /** The place of the picture. */
  style?: StyleProp<ViewStyle>;

  /** The length is known: in seconds, 0 for what has none. */
  onLoad?: (event: { duration: number }) => void;
  /** The first picture shows. */
  onReadyForDisplay?: () => void;
  /** Comes while it plays, and only then. */
  onProgress?: (event: { currentTime: number }) => void;
  /** It waits for data, or has enough again. */
  onBuffer?: (event: { isBuffering: boolean }) => void;
  /** It has arrived at a position that it was sent to. */
  onSeek?: (event: { currentTime: number }) => void;
  onEnd?: () => void;
  onError?: (error: { message: string }) => void;
  /**
   * The player is silent although it is not paused: nobody has touched the page yet, a headset was pulled
   * out, another voice has begun, or the microphone has opened. A host with a play button shows itself as
   * paused, and the next press plays. This is never an end. What a page has refused, and its host doesn't
   * pause, begins with the learner's next press, wherever that is.
   */
  onPlaybackRefused?: () => void;
}
