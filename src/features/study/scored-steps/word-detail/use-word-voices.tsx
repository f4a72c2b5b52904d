import { useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { AudioSlicePlayer } from '#/media/players/AudioSlicePlayer';
import { usePauseRules } from '#/media/players/pause-rules';
import { textToSpeech, useSpokenText } from '#/media/use-spoken-text';

import { spellingOf, type WordRecord } from '../take/word-record';

/**
 * Plays a word as it should be said, or as the learner said it in the take, but never both at once. The
 * caller renders `players`, which stop when the learner leaves the screen.
 */
export function useWordVoices(word: WordRecord, take?: string) {
  const reference = useSpokenText(textToSpeech());
  const [isTakePlaying, setTakePlaying] = useState(false);
  const endTake = () => setTakePlaying(false);
  usePauseRules(endTake);

  function failTake() {
    endTake();
    showError({});
  }

  return {
    isTakePlaying,
    playReference() {
      endTake();
      reference.say(word.word ?? spellingOf(word));
    },
    playTake() {
      reference.stop();
      setTakePlaying(true);
    },
    silence() {
      reference.stop();
      endTake();
    },
    players: (
      <>
        {reference.player}
        {!!take && (
          <AudioSlicePlayer
            uri={take}
            start={word.start_time}
            end={word.end_time}
            paused={!isTakePlaying}
            onEnd={endTake}
            onError={failTake}
          />
        )}
      </>
    ),
  };
}
