import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StepPlayers, StudyStepProps } from '#/features/study/study-lessons/step';

import type { AnswerWithPictureData, RolePlayData } from '../content';
import { GuessingPictureComponent } from './picture/GuessingPictureComponent';
import { RolePlayComponent } from './role-play/RolePlayComponent';

export default {
  ROLE_PLAY: ({ data, turnPlay, onNext, handleClose, onReport }: StudyStepProps<RolePlayData>) => (
    <RolePlayComponent
      data={data}
      lesson_turn_play={turnPlay}
      onNext={onNext}
      handleClose={handleClose}
      onReport={onReport}
    />
  ),
  ANSWER_WITH_PICTURE: ({ data, onNext }: StudyStepProps<AnswerWithPictureData>) =>
    data.data.full_sentence ? (
      <GuessingPictureComponent dataLesson={data} onNext={onNext} />
    ) : (
      <NextQuestion onNext={onNext} />
    ),
} satisfies StepPlayers;
