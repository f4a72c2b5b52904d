import type { ReactNode, RefObject } from 'react';

import type { Counter } from '#/components/steps/counters';
import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import type { IpaQuestion, IpaResultPayload } from '#/features/sounds/pronunciation/course';
import type { Id } from '#/utils/id';

/** The step with a question's guide video. It comes before the step with the question itself. */
export interface IpaTutorialStep extends Pick<
  IpaQuestion,
  'course_ipa_detail_id' | 'has_seen_video_instruction' | 'type_learn' | 'video_path'
> {
  is_tutorial: true;
}

export type SoundStep = (IpaQuestion & { is_tutorial?: undefined }) | IpaTutorialStep;

/** The props that each step of a sound's lesson gets. */
export interface SoundStepProps {
  /**
   * The step's question, or the two questions of a pair. `partSteps` has left out all questions that can't
   * be played.
   */
  data: readonly SoundStep[];
  turnPlay?: number;
  /** The lesson's id. */
  idIpa?: Id;
  isLastQuestion: boolean;
  onSave: (result: IpaResultPayload) => void;
  /** Called when the step is done and has saved its results. */
  onNext: () => void;
  /** The current streak of right answers. Each kind of step has its own rule for counting it. */
  totalCorrect: Counter;
  /** The longest streak of right answers when the step began. */
  maxComboCorrect: number;
  reportRef: RefObject<GlobalReportHandle | null>;
}

type SoundStepPlayer = (step: SoundStepProps) => ReactNode;

/** The components of the steps, by the names that `partSteps` uses. */
export interface SoundStepPlayers {
  Speak: SoundStepPlayer;
  Pair: SoundStepPlayer;
  Pratice: SoundStepPlayer;
  Pratice_pronunciation: SoundStepPlayer;
}
