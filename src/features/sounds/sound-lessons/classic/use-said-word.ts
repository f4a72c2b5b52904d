import { useState } from 'react';

import type { Reaction } from '#/components/steps/reactions';
import type { IpaType } from '#/constants/pronunciation-codes';
import { soundOf } from '#/features/sounds/pronunciation/course';
import type { ScoredWord } from '#/media/speech/types';

import type { lastLetterScore } from '../take/score';
import { useSoundTake } from '../take/use-sound-take';
import { opensWay } from '../take/way-on';
import type { SoundStepProps } from './step';
import { questionOf, useSoundStep } from './use-sound-step';

interface Rules {
  type_learn: IpaType;
  scoreOf: typeof lastLetterScore;
  /** The scores that the first, second and later takes need before the learner can go on. See `opensWay`. */
  marks: readonly number[];
  fadeIn?: number;
  onStart?: () => void;
  /**
   * Counts a take for the streak, and returns the reaction to show in a toast. `takes` includes this take.
   */
  judge: (score: number, takes: number) => Reaction;
  /**
   * Returns the longest streak, which is saved with the part's last result. By default, the longest streak
   * from before the step is saved.
   */
  longestRun?: () => number;
}

interface Said {
  takes: number;
  /** The score and the letters of the last take. */
  score?: number;
  letters?: readonly ScoredWord[];
  /** Stays true once a take was good enough, even if later ones are worse. */
  canGoOn: boolean;
}

/**
 * The state of a step in which the learner says one word. Each take that is good enough to go on is saved.
 */
export function useSaidWord(step: SoundStepProps, rules: Rules) {
  const { type_learn, scoreOf, marks, fadeIn = 0, onStart, judge, longestRun } = rules;
  const question = questionOf(step);
  const [said, setSaid] = useState<Said>({ takes: 0, canGoOn: false });
  const { save, leave, fading } = useSoundStep(step, type_learn, { fadeIn });

  const take = useSoundTake({
    reportRef: step.reportRef,
    onStart,
    onScored({ result }) {
      const score = scoreOf(result, soundOf(question.data?.check_ipa));
      const takes = said.takes + 1;
      const isEnough = opensWay(score, takes, marks);
      setSaid({ takes, score, letters: result, canGoOn: said.canGoOn || isEnough });
      const reaction = judge(score, takes);
      if (isEnough) save(question, { type_learn, score, longestRun: longestRun?.() });
      return reaction;
    },
  });

  return {
    ...said,
    take,
    fading,
    leave(how: Parameters<typeof leave>[0]) {
      if (!leave(how)) return false;
      take.voices.stop();
      return true;
    },
  };
}
