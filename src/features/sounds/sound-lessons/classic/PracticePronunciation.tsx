import { useEffect, useEffectEvent, useState } from 'react';

import { PASS_SCORE } from '#/components/score/score-band';
import { countUp, resetCount } from '#/components/steps/counters';
import { StepFrame } from '#/components/steps/StepFrame';
import { IPA_TYPE } from '#/constants/pronunciation-codes';
import { useTimers } from '#/hooks/timers';
import { ratioH } from '#/theme/scale';

import { LOW_SCORE, soundReaction } from '../take/reaction';
import { meanLetterScore } from '../take/score';
import { SoundBar } from './SoundBar';
import { SoundWord } from './SoundWord';
import type { SoundStepProps } from './step';
import { useSaidWord } from './use-said-word';
import { questionOf } from './use-sound-step';

const MARKS = [PASS_SCORE, LOW_SCORE];
/** How many takes of a word get a gentler reaction than later ones. */
const EARLY_TAKES = 2;
/** How long the learner sees the word before its recording plays, in milliseconds. */
const HEARD_AFTER = 400;
/** The timing of the step's exit, in milliseconds. */
const EXIT = { fade: 400, handOverAfter: 600 };

/** A step in which the learner hears a word with the sound under study, and says it. */
export function PracticePronunciation(step: SoundStepProps) {
  const { totalCorrect, isLastQuestion } = step;
  const { data, audio_path } = questionOf(step);
  const [hasBegun, setBegun] = useState(false);

  const { take, leave, fading, canGoOn, score, letters } = useSaidWord(step, {
    type_learn: IPA_TYPE.LUYEN_TAP,
    scoreOf: meanLetterScore,
    marks: MARKS,
    // Every take counts for the streak, not only the first one of a word.
    judge(latest, takes) {
      if (latest >= PASS_SCORE) countUp(totalCorrect);
      else resetCount(totalCorrect);
      return soundReaction(latest, takes <= EARLY_TAKES);
    },
  });

  const after = useTimers();
  const begin = useEffectEvent(() => {
    setBegun(true);
    if (!take.isBusy) take.voices.playByItself(audio_path);
  });
  useEffect(() => after(HEARD_AFTER, () => begin()), [after]);

  return (
    <StepFrame
      fading={fading}
      footer={
        <SoundBar
          word={data?.content}
          take={take}
          hasSpeaker={hasBegun}
          onHear={() => take.voices.play(audio_path)}
          isLastQuestion={isLastQuestion}
          onContinue={canGoOn ? () => leave(EXIT) : undefined}
        />
      }
    >
      <SoundWord
        heading="Phát âm từ sau"
        word={data?.content}
        data={data}
        score={score}
        letters={letters}
        style={{ paddingTop: ratioH(30) }}
      />
    </StepFrame>
  );
}
