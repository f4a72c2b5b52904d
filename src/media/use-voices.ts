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
  /**
   * Starts the latest voice, or restarts it after a pause. If another voice has cut it off, this only waits
   * for that other voice to end, and then reports the end.
   */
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
    /** Silences the voices for now. Returns a function that lets them play again. */
    hold() {
      isStill = true;
      rest();
      return () => {
        isStill = false;
        speak?.();
      };
    },
    /** Stops the voices and ignores new ones. Returns a function that allows voices again. */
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
 * Plays recordings one at a time. Plays nothing while `isSilent` is set, or while another screen or tab is
 * in front. A recording that a window interrupts plays again from its start when the window has closed.
 */
export function useVoices(isSilent = false) {
  const [voices] = useState(makeVoices);
  // A voice that is requested while the learner is being recorded plays afterwards.
  const isListening = useIsListening();
  const isStill = use(StandsStill) || isListening;
  const isMute = !use(InFront) || isSilent;
  const navigation = use(NavigationContext);
  // Has to be the first effect, so that its cleanup runs first. Otherwise the cleanup of the next effect
  // would play the voice again when the component unmounts under a window.
  useEffect(() => voices.stop, [voices]);
  useEffect(() => (isStill ? voices.hold() : undefined), [isStill, voices]);
  useEffect(() => (isMute ? voices.mute() : undefined), [isMute, voices]);
  useEffect(() => navigation?.addListener('blur', () => voices.stop()), [navigation, voices]);

  function start(uri: string | undefined, onEnd: OnEnd) {
    if (navigation?.isFocused() !== false) voices.start(uri, onEnd);
  }

  // `onEnd` is called when the voice has ended or can't be played. If another voice cuts it off, `onEnd` is
  // called when that other voice has ended.
  return {
    stop: voices.stop,
    /** Plays a voice at a press. The learner is told if it can't be played. */
    play: (uri?: string, onEnd?: () => void) =>
      start(uri, (hasFailed) => {
        tellUnheard(hasFailed);
        onEnd?.();
      }),
    playByItself: (uri?: string, onEnd?: () => void) => start(uri, () => onEnd?.()),
  };
}

export type Voices = ReturnType<typeof useVoices>;
