import { useEffect, useRef } from 'react';

import { getLink } from '#/media/files';
import { useVoices, type Voices } from '#/media/use-voices';

/** Plays the sound of the chat bubble that was tapped last, from the copy on the device if there is one. */
export function useChatVoice() {
  const voices = useVoices();
  // The sound to play next. Finding its copy takes a moment. If a recording begins or the step ends in the
  // meantime, this is cleared, so that the sound doesn't start.
  const wanted = useRef<string>(undefined);
  useEffect(
    () => () => {
      wanted.current = undefined;
    },
    [],
  );
  const cutOff = useRef<string>(undefined);

  async function begin(audio: string, play: Voices['play'], onEnd: () => void) {
    wanted.current = audio;
    const link = await getLink(audio);
    if (wanted.current === audio) play(link, onEnd);
  }

  function goOn() {
    if (!cutOff.current) return;
    begin(cutOff.current, voices.playByItself, () => {
      cutOff.current = undefined;
    });
  }

  return {
    /** Plays a bubble's sound, and then `next`: a sound that the bubble has interrupted or delayed. */
    play(audio: string, next?: string) {
      if (next) cutOff.current = next;
      begin(audio, voices.play, goOn);
    },
    stop() {
      wanted.current = undefined;
      cutOff.current = undefined;
      voices.stop();
    },
  };
}
