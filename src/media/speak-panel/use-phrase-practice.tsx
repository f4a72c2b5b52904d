import { useState } from 'react';

import { usePauseRules } from '../players/pause-rules';
import { TrackedAudioPlayer } from '../players/tracked-players';
import { RightSound } from '../RightSound';
import type { SpeechCheckResult } from '../speech/types';
import { useModelVoice } from '../use-model-voice';
import { isRight, mayGoOn, scoreOf, verdictOn } from './phrase-verdict';

/**
 * One phrase to be heard and said until it is right: its takes, and all that sounds. The model begins
 * by itself. `players` has to be drawn.
 */
export function usePhrasePractice(model?: string) {
  const voice = useModelVoice(model, { playsAfter: 0 });
  const [takes, setTakes] = useState<SpeechCheckResult[]>([]);
  /** The take that is being answered: it is played back, and a right one is praised. */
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

    /** Gives what the bubble says. */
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
