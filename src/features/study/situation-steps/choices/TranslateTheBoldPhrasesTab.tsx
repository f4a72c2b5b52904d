import { useRef } from 'react';

import type { StepRecord } from '#/features/study/study-lessons/records';
import type { NextAction } from '#/features/study/study-lessons/step';
import { useTimers } from '#/hooks/timers';
import {
  WatchdogAudioPlayer,
  type WatchdogAudioPlayerHandle,
} from '#/media/players/WatchdogAudioPlayer';

import type { TranslatePhraseData } from '../content';
import { choicesOf } from './choices';
import { ChoiceStep } from './ChoiceStep';
import { useOneTry } from './one-try';
import { Sentence, Title } from './Prompt';

/** Milliseconds from the start of the model, within which it is heard or given up. */
const MODEL_LIMIT = 7000;
/** Milliseconds that it rings on in the learner's mind. */
const MODEL_ECHO = 2000;

interface Props {
  data: StepRecord<TranslatePhraseData>;
  toNextModule?: NextAction;
}

/** How is this said in English? After the answer it is heard, and that leads on. */
export function TranslateTheBoldPhrasesTab({ data: { data }, toNextModule }: Props) {
  const { description, sentence, audio, answers } = data;
  const after = useTimers();
  const player = useRef<WatchdogAudioPlayerHandle>(null);
  const question = useOneTry(choicesOf(answers), { toNextModule, onHeard: playModel });

  function playModel() {
    const endModel = () => void after(MODEL_ECHO, question.leave);
    after(MODEL_LIMIT, question.leave);
    if (audio) player.current?.handlePlay(audio, endModel);
    else endModel();
  }

  return (
    <ChoiceStep name="translate_the_bold_phrases" {...{ question, toNextModule }}>
      <Title text={description} />
      <Sentence text={sentence} />
      <WatchdogAudioPlayer ref={player} startLimit={MODEL_LIMIT} afterError={0} />
    </ChoiceStep>
  );
}
