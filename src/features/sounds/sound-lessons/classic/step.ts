import type { ReactNode, RefObject } from 'react';

import type { Counter } from '#/components/steps/counters';
import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import type { IpaQuestion, IpaResultPayload } from '#/features/sounds/pronunciation/course';
import type { Id } from '#/utils/id';

/** The guide video of a question, as a step of its own before it. */
export interface IpaTutorialStep extends Pick<
  IpaQuestion,
  'course_ipa_detail_id' | 'has_seen_video_instruction' | 'type_learn' | 'video_path'
> {
  is_tutorial: true;
}

export type SoundStep = (IpaQuestion & { is_tutorial?: undefined }) | IpaTutorialStep;

/** What a part of a sound's lesson gives to each of its steps. */
export interface SoundStepProps {
  /** One step's record; two for the words of a pair. Each holds what `partSteps` asks for. */
  data: readonly SoundStep[];
  turnPlay?: number;
  /** Of the lesson. */
  idIpa?: Id;
  isLastQuestion: boolean;
  onSave: (result: IpaResultPayload) => void;
  /** The step is done. It has saved its results by then. */
  onNext: () => void;
  /** The run of right first tries; each step has a rule of its own for it. */
  totalCorrect: Counter;
  /** The longest one, as it stood when the step began. */
  maxComboCorrect: number;
  reportRef: RefObject<GlobalReportHandle | null>;
}

export type SoundStepPlayer = (step: SoundStepProps) => ReactNode;

/** Under the names that the lesson chooses by. */
export interface SoundStepPlayers {
  Speak: SoundStepPlayer;
  Pair: SoundStepPlayer;
  Pratice: SoundStepPlayer;
  Pratice_pronunciation: SoundStepPlayer;
}
