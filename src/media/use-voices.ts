import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';

import { VOLUME } from '#/constants/media';
import { InFront } from '#/hooks/in-front';
import { StandsStill } from '#/hooks/timers';
import { oneVoice, useIsListening } from '#/platform/playback/one-voice';
import { playSound } from '#/platform/playback/sound';

import { tellUnheard } from './tell-unheard';

type OnEnd = (hasFailed: boolean) => void;

function makeVoices() {
  /** Begins or takes up the latest voice, or the wait for its end where another one has cut it off. */
  let speak: (() => void) | undefined;
  let fallSilent: (() => void) | undefined;
  let isStill = false;
  let isSilent = false;

  function rest() {
    fallSilent?.();
    fallSilent = undefined;
  }
  function stop() {
    speak = undefined;
    rest();
  }

  function play(uri: string, onEnd: OnEnd) {
    const end: OnEnd = (hasFailed) => {
      stop();
      onEnd(hasFailed);
    };
    const speaker = {
      cutOff() {
        sound.stop();
        speak = () => {
          fallSilent = oneVoice.awaitQuiet(speaker);
        };
      },
      onQuiet: () => end(false),
    };
    const endVoice = oneVoice.begin(speaker);
    const sound = playSound({ uri }, { volume: VOLUME, onEnd: end });
    fallSilent = () => {
      sound.stop();
      endVoice();
    };
  }

  return {
    stop,
    start(uri: string | undefined, onEnd: OnEnd) {
      stop();
      if (isSilent) return;
      if (!uri) {
        onEnd(true);
        return;
      }
      speak = () => play(uri, onEnd);
      if (!isStill) speak();
    },
    /** Gives the way to go on. */
    hold() {
      isStill = true;
      rest();
      return () => {
        isStill = false;
        speak?.();
      };
    },
    /** Gives the way to let them be heard again. */
    mute() {
      isSilent = true;
      stop();
      return () => {
        isSilent = false;
      };
    },
  };
}

/**
 * Plays recordings one at a time, and none while `isSilent` or on another screen. One that a window cuts
 * off is heard from its start when that has closed.
 */
export function useVoices(isSilent = false) {
  const [voices] = useState(makeVoices);
  // What is asked for during a take is heard after it.
  const isListening = useIsListening();
  const isStill = use(StandsStill) || isListening;
  const isMute = !use(InFront) || isSilent;
  const navigation = use(NavigationContext);
  // First: a widget that goes from under a window must not speak up once more.
  useEffect(() => voices.stop, [voices]);
  useEffect(() => (isStill ? voices.hold() : undefined), [isStill, voices]);
  useEffect(() => (isMute ? voices.mute() : undefined), [isMute, voices]);
  useEffect(() => navigation?.addListener('blur', () => voices.stop()), [navigation, voices]);

  function start(uri: string | undefined, onEnd: OnEnd) {
    if (navigation?.isFocused() !== false) voices.start(uri, onEnd);
  }

  // `onEnd` follows a voice that has ended, has given way to another one or can't be played.
  return {
    stop: voices.stop,
    /** At a press: the learner is told when it can't be played. */
    play: (uri?: string, onEnd?: () => void) =>
      start(uri, (hasFailed) => {
        tellUnheard(hasFailed);
        onEnd?.();
      }),
    playByItself: (uri?: string, onEnd?: () => void) => start(uri, () => onEnd?.()),
  };
}

export type Voices = ReturnType<typeof useVoices>;
