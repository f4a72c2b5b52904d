import { useEffect, useRef } from 'react';

import { getLink } from '#/media/files';
import { useVoices, type Voices } from '#/media/use-voices';

/** Plays the sound of the bubble that was tapped last, from the copy on the device if there is one. */
export function useChatVoice() {
  const voices = useVoices();
  // The sound that is to be played. Finding its copy takes a moment, in which a recording may begin or the
  // step end.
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
    /** Plays the sound of a bubble. `next` is a sound that the tap has interrupted. It plays afterwards. */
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
