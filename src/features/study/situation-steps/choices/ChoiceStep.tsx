import type { ReactNode } from 'react';

import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { NextAction } from '#/features/study/study-lessons/step';

import type { StepTip } from '../content';
import { LearnExtends } from './LearnExtends';
import type { OneTry } from './one-try';
import { QuestionFrame } from './QuestionFrame';

interface Props {
  /** The step's name in the monitoring. */
  name: string;
  question: OneTry;
  hasBlueAnswers?: boolean;
  /** The part of an explanation that is the same for every wrong answer. */
  tip?: StepTip;
  toNextModule?: NextAction;
  children: ReactNode;
}

/**
 * A step that asks one question. After a wrong answer, the question may be replaced by an explanation with a
 * follow-up question.
 */
export function ChoiceStep({ name, tip, toNextModule, ...frame }: Props) {
  useEndStudyView(name);
  const { answers, explained } = frame.question;
  if (!answers.some(({ isRight }) => isRight)) return <NextQuestion onNext={toNextModule} />;
  if (explained) return <LearnExtends data={explained} tip={tip} toNextModule={toNextModule} />;
  return <QuestionFrame {...frame} />;
}
