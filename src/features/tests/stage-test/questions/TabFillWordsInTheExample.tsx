import { useState } from 'react';

import { isRightFilling } from '#/components/chips/filling';
import { PieceBank } from '#/components/chips/PieceBank';
import { piecesOf } from '#/features/lessons/word-lessons/steps/rearrange/pieces';
import { useShuffled } from '#/hooks/shuffled';

import { QuestionFrame } from '../parts/QuestionFrame';
import type { StageTestQuestionProps } from '../question';
import type { QuestionOf } from '../records';
import { JointText } from './JointText';
import { useRevealed } from './use-revealed';

const RIGHT_AFTER = 3000;

/** A sentence with a gap. The learner fills it with a word that they build from pieces. */
export function TabFillWordsInTheExample(
  step: StageTestQuestionProps<QuestionOf<'vocabulary_arrange_letter'>>,
) {
  const { data, isShowResult = false } = step;
  const { description, question, question_vi } = data;
  const true_answer = data.true_answer ?? '';
  const given = data.answers ?? [];
  const mixed = useShuffled(given);
  const answers = isShowResult ? given : mixed;
  /** The pieces in the gap, in order, as indexes in `answers`. */
  const [used, setUsed] = useState<readonly number[]>([]);
  const isRevealed = useRevealed(isShowResult, RIGHT_AFTER);

  const filled = piecesOf({
    word: true_answer,
    answers: used.map((place) => answers[place]),
  });
  const saved = isRevealed ? true_answer : (data.selected ?? true_answer);

  const answer = () => ({
    fields: { answers, selected: filled.join('') },
    isRight: isRightFilling(filled, { right: true_answer, separator: '' }),
  });

  return (
    <QuestionFrame
      step={step}
      answer={used.length === answers.length ? answer : undefined}
      caption={description}
      question={
        <JointText
          content={question}
          right={true_answer}
          pieces={isShowResult ? [saved] : filled}
          isHandleResule={isShowResult}
        />
      }
      detail={question_vi}
    >
      <PieceBank
        pieces={answers.map(String)}
        used={used}
        isLocked={isShowResult}
        onAdd={(_, place) =>
          // Ignores a second tap on the same piece before the next render.
          setUsed((before) => (before.includes(place) ? before : [...before, place]))
        }
        onRemove={() => setUsed((before) => before.slice(0, -1))}
      />
    </QuestionFrame>
  );
}
