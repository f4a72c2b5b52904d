import { useState } from 'react';

import { useStepExit } from '#/components/steps/step-exit';
import { useShuffled } from '#/hooks/shuffled';

import { FADE_IN } from '../parts/timing';
import { useStepResult, type ListenStepProps } from '../step';
import { QuestionFrame } from './QuestionFrame';
import { TranslateWordButton } from './TranslateWordButton';

interface Guess {
  description?: string;
  question?: string;
  hint?: string;
  answers?: string[];
}

/** Before the film, the learner guesses what it is about. Any guess is accepted. */
export function TabPreparingToWatchTheVideo2(step: ListenStepProps<Guess>) {
  const {
    description = 'Bạn chuẩn bị xem video',
    question,
    hint = 'Trước khi xem video, hãy thử tài đoán nội dung dựa vào tiêu đề',
    answers,
  } = step.data;
  const shown = useShuffled(answers);
  const [chosen, setChosen] = useState<number>();
  const { save } = useStepResult(step);
  const { leave, fading } = useStepExit(step.onNext, { fadeIn: FADE_IN });

  const end = () => {
    save(100);
    leave({ fade: 0 });
  };

  return (
    <QuestionFrame
      fading={fading}
      title={description}
      question={question}
      hint={hint}
      button={{ text: 'Tiếp Tục', onPress: chosen === undefined ? undefined : end }}
    >
      {shown.map((title, place) => (
        <TranslateWordButton
          key={place}
          title={title}
          look={chosen === place ? 'selected' : 'idle'}
          isSelected={chosen === place}
          onPress={() => setChosen(place)}
        />
      ))}
    </QuestionFrame>
  );
}
