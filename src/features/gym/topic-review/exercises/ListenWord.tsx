import { useStepExit } from '#/components/steps/step-exit';
import { FillSentence } from '#/features/listening/listening-lessons/classic/FillSentence';
import { FADE_IN } from '#/features/listening/listening-lessons/parts/timing';
import { SpeedVoice } from '#/media/SpeedVoice';

import type { ExerciseProps } from './exercise';
import { rightWordsOf } from './playable';

/** The learner hears a sentence and fills in its missing words. */
export function ListenWord({ data: { data = {} }, toNextModule }: ExerciseProps<'LISTENING'>) {
  const { title, audio, question = '', words = [] } = data;
  const { leave, fading } = useStepExit(toNextModule, { fadeIn: FADE_IN });

  return (
    <FillSentence
      fading={fading}
      title={title}
      question={question}
      rightWords={rightWordsOf(data)}
      words={words}
      sound={<SpeedVoice uri={audio} />}
      lastText="Tiếp tục"
      onFinish={() => leave({ fade: 0 })}
    />
  );
}
