import { useEffect, useRef } from 'react';

import { getLink } from '#/media/files';
import { useVoices, type Voices } from '#/media/use-voices';

/** Plays the bubble that was tapped last, from the copy on the device where there is one. */
export function useChatVoice() {
  const voices = useVoices();
  // The search for the copy takes a moment, in which a recording may begin or the step end.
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
    /** `next` is what the tap has cut off: it follows when the learner has heard what they tapped. */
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
