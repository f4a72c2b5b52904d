import { useState } from 'react';

import { usePauseRules } from '../players/pause-rules';
import { TrackedAudioPlayer } from '../players/tracked-players';
import { RightSound } from '../RightSound';
import type { SpeechCheckResult } from '../speech/types';
import { useModelVoice } from '../use-model-voice';
import { isRight, mayGoOn, scoreOf, verdictOn } from './phrase-verdict';

/**
 * Lets the learner hear a phrase and repeat it, and keeps their takes. `model` is the address of the voice
 * to imitate, which starts automatically. Render `players`, which make the sounds.
 */
export function usePhrasePractice(model?: string) {
  const voice = useModelVoice(model, { playsAfter: 0 });
  const [takes, setTakes] = useState<SpeechCheckResult[]>([]);
  /** The take that is being played back. If it is right, a sound of praise plays too. */
  const [answered, setAnswered] = useState<SpeechCheckResult>();
  const endAnswer = () => setAnswered(undefined);
  const isHeld = usePauseRules(endAnswer);

  return {
    last: takes.at(-1),
    mayGoOn: mayGoOn(takes),

    playModel(rate?: number) {
      endAnswer();
      voice.play(rate);
    },

    silence() {
      endAnswer();
      voice.stop();
    },

    /** Adds a take, plays it back, and returns the comment for the bubble. */
    judge(take: SpeechCheckResult) {
      const all = [...takes, take];
      setTakes(all);
      if (!isHeld) setAnswered(take);
      return verdictOn(scoreOf(take), all.length).bubble;
    },

    players: (
      <>
        {voice.player}
        {answered && isRight(scoreOf(answered)) && <RightSound />}
        {!!answered?.audio_url && <TrackedAudioPlayer source={{ uri: answered.audio_url }} />}
      </>
    ),
  };
}
