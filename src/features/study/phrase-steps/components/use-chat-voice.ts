import { useEffect, useRef } from 'react';

import { getLink } from '#/media/files';
import { usePauseRules } from '#/media/players/pause-rules';
import { useVoices } from '#/media/use-voices';

/** Plays the bubble that was tapped last, from the copy on the device where there is one. */
export function useChatVoice() {
  const voices = useVoices(usePauseRules());
  // The search for the copy takes a moment, in which a recording may begin or the step end.
  const wanted = useRef<string>(undefined);
  useEffect(
    () => () => {
      wanted.current = undefined;
    },
    [],
  );

  return {
    async play(audio: string) {
      wanted.current = audio;
      const link = await getLink(audio);
      if (wanted.current === audio) voices.play(link);
    },
    stop() {
      wanted.current = undefined;
      voices.stop();
    },
  };
}
