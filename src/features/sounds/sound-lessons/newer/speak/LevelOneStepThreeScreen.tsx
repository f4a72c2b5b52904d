import type { SoundSelect } from '#/features/sounds/pronunciation/newer-course';
import { ListenAndChoose } from '#/features/study/drill-steps/words/ListenAndChoose';

import { useFinishItem, type IpaLearnStep } from '../lesson/step';

/** A step in which the learner hears a word, and has one try at a question about it. */
export function LevelOneStepThreeScreen(step: IpaLearnStep<SoundSelect>) {
  const { description, audio, word_en, word_vi, answers = [] } = step.content;
  const finish = useFinishItem(step);

  return (
    <ListenAndChoose
      description={description}
      audio={audio}
      question={word_en}
      meaning={word_vi}
      cards={answers.map(({ text, is_right_answer }) => ({
        title: text,
        isCorrect: is_right_answer === true,
      }))}
      limit={1}
      isBrisk
      onNext={() => finish()}
    />
  );
}
