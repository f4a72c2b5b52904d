import { IPA_TYPE } from '#/constants/pronunciation-codes';
import { ListenAndChoose } from '#/features/study/drill-steps/words/ListenAndChoose';

import { answerCards } from './answer-cards';
import type { SoundStepProps } from './step';
import { questionOf, useSoundStep } from './use-sound-step';

/** A step in which the learner hears a word, and has one try at a question about it. @public */
export function Pratice(step: SoundStepProps) {
  const question = questionOf(step);
  const { content, meaning_vn } = question.data ?? {};
  const { save, finish } = useSoundStep(step, IPA_TYPE.LUYEN_TAP);

  return (
    <ListenAndChoose
      description="Nghe và chọn đáp án đúng"
      audio={question.audio_path}
      question={content}
      isWord
      meaning={meaning_vn}
      cards={answerCards(question.data)}
      limit={1}
      totalCorrect={step.totalCorrect}
      onLeave={(isRight) =>
        save(question, { type_learn: IPA_TYPE.KIEM_TRA, score: isRight ? 1 : 0 })
      }
      onNext={finish}
    />
  );
}
