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

/**
 * How long the model recording may take, in milliseconds. Then the step ends, even if the recording is still
 * playing.
 */
const MODEL_LIMIT = 7000;
/** Milliseconds that the step stays after the model recording, so that the learner can take it in. */
const MODEL_ECHO = 2000;

interface Props {
  data: StepRecord<TranslatePhraseData>;
  toNextModule?: NextAction;
}

/**
 * The learner picks the English for a phrase. Then the model recording plays, and after it the step ends.
 */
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
