import { useState } from 'react';

import { ChipBank } from '#/components/sentences/ChipBank';
import { areInPlace } from '#/components/sentences/in-place';
import { useStepExit } from '#/components/steps/step-exit';
import { useShuffled } from '#/hooks/shuffled';

import { wordsForBlanks } from '../logic/content';
import { TWICE } from '../logic/play-limit';
import { QuestionFrame } from '../parts/QuestionFrame';
import { SpeakerCard } from '../parts/SpeakerCard';
import { usePlayLimit } from '../parts/use-play-limit';
import type { StageTestQuestionProps } from '../question';
import type { QuestionOf } from '../records';
import { fillBlank, JoinWord } from './JoinWord';
import { useRevealed } from './use-revealed';

const RIGHT_AFTER = 2000;

/** A recording of a sentence. The learner fills the sentence's blanks from a word bank. */
export function TabListenAndChooseRightWord(
  step: StageTestQuestionProps<QuestionOf<'listening_4'>>,
) {
  const { data, isShowResult } = step;
  const answers = data.answers ?? [];
  const rightWords = wordsForBlanks(data);
  const mixed = useShuffled(answers);
  const limit = usePlayLimit(TWICE, isShowResult);
  const [filled, setFilled] = useState(() => rightWords.map(() => ''));
  const { fading } = useStepExit(undefined, { fadeIn: 700 });
  const isRevealed = useRevealed(isShowResult, RIGHT_AFTER);

  const saved = isShowResult ? data.selected : undefined;
  const right_answer = saved?.right_answer ?? rightWords;
  const list_answer = saved?.list_answer ?? (isShowResult ? answers : mixed);
  const own = isShowResult ? (saved?.history_replace ?? right_answer) : filled;
  const history_replace = isRevealed ? right_answer : own;

  const answer = () => ({
    fields: { answers: list_answer, selected: { history_replace, right_answer, list_answer } },
    isRight: areInPlace(history_replace, right_answer),
  });

  return (
    <QuestionFrame
      step={step}
      answer={history_replace.includes('') ? undefined : answer}
      caption={data.title}
      sound={<SpeakerCard uri={data.audio} limit={limit} isShowResult={isShowResult} />}
      question={
        <JoinWord
          content={data.question ?? ''}
          rightWord={right_answer}
          historyReplace={history_replace}
          onTakeOut={(blank) => setFilled(fillBlank(filled, blank, ''))}
          isChecked={isShowResult}
        />
      }
      toast={limit.toast}
      style={fading}
    >
      <ChipBank
        words={list_answer}
        placed={history_replace}
        onFill={(word) => setFilled(fillBlank(filled, filled.indexOf(''), word))}
      />
    </QuestionFrame>
  );
}
