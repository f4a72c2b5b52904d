import type { QuestionParts } from '#/features/tests/stage-test/parts/QuestionFrame';
import { ArrangeStep } from '#/features/tests/stage-test/questions/ArrangeStep';

import type { LevelTestTabProps } from '../records';
import { useClip } from './use-clip';
import { wayOn } from './way-on';

interface Props extends QuestionParts {
  test: LevelTestTabProps;
  isOpenEnded?: boolean;
}

/** A sentence that the learner builds from its words. The server has already mixed them. */
function Sentence({ test, ...settings }: Props) {
  const { question_id, description, answer_obfuscate = [], answer_right } = test.data;
  return (
    <ArrangeStep
      {...settings}
      caption={description}
      words={answer_obfuscate}
      step={{ ...wayOn(test), data: { question_id, true_answer: answer_right?.[0] } }}
    />
  );
}

export const Knowledge2 = (test: LevelTestTabProps) => <Sentence test={test} />;

export const Listen1 = (test: LevelTestTabProps) => (
  <Sentence {...useClip(test.data.audio)} test={test} isOpenEnded />
);
