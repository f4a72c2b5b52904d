import { useRef } from 'react';

import { PASS_SCORE } from '#/components/score/score-band';
import { countUp, resetCount } from '#/components/steps/counters';
import { StepFrame } from '#/components/steps/StepFrame';
import { IPA_TYPE } from '#/constants/pronunciation-codes';
import type { VideoViewHandle } from '#/media/players/LessonVideoView';

import { soundReaction } from '../take/reaction';
import { lastLetterScore } from '../take/score';
import { FADES, GuideVideo } from './GuideVideo';
import { SoundBar } from './SoundBar';
import { SoundWord } from './SoundWord';
import type { SoundStepProps } from './step';
import { StepVideo } from './StepVideo';
import { useSaidWord } from './use-said-word';
import { questionOf } from './use-sound-step';

/**
 * The score that each take needs before the learner can continue. The third take needs none, so that no
 * learner gets stuck.
 */
const MARKS = [PASS_SCORE, 35, 0];

/**
 * A step of a lesson's guide part, which teaches how a sound is made: either the video about it, or a word
 * with this sound to say.
 */
export const Speak = (step: SoundStepProps) =>
  step.data[0]?.is_tutorial ? <GuideVideo {...step} /> : <GuideWord {...step} />;

function GuideWord(step: SoundStepProps) {
  const { totalCorrect, maxComboCorrect, isLastQuestion } = step;
  const { data, video_path, audio_path } = questionOf(step);
  const video = useRef<VideoViewHandle>(null);
  /**
   * How many recordings have been started, including failed ones. Only the first one can add to the streak.
   */
  const starts = useRef(0);
  const hasPassedAtFirst = useRef(false);

  const { take, leave, fading, canGoOn, score, letters } = useSaidWord(step, {
    type_learn: IPA_TYPE.HOC_PHAT_AM,
    scoreOf: lastLetterScore,
    marks: MARKS,
    fadeIn: FADES.fadeIn,
    onStart() {
      starts.current += 1;
    },
    judge(latest) {
      const isFirst = starts.current === 1;
      if (isFirst && latest >= PASS_SCORE) {
        hasPassedAtFirst.current = true;
        countUp(totalCorrect);
      }
      return soundReaction(latest, isFirst);
    },
    longestRun: () => Math.max(totalCorrect.current, maxComboCorrect),
  });

  function handleNext() {
    if (!leave(FADES)) return;
    video.current?.handleChangePause(true);
    if (!hasPassedAtFirst.current) resetCount(totalCorrect);
  }

  return (
    <StepFrame
      fading={fading}
      footer={
        <SoundBar
          word={data?.word}
          take={take}
          onHear={() => take.voices.play(audio_path)}
          isLastQuestion={isLastQuestion}
          onContinue={canGoOn ? handleNext : undefined}
        />
      }
    >
      {!!video_path && <StepVideo ref={video} uri={video_path} isHeld={take.isRecording} />}
      <SoundWord
        heading={score === undefined ? 'Đạt 75 điểm phát âm để học tiếp' : undefined}
        word={data?.word}
        data={data}
        score={score}
        letters={letters}
      />
    </StepFrame>
  );
}
