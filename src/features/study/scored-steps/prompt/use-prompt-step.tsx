import { useModelVoice } from '#/media/use-model-voice';

import { useIntro } from '../take/use-intro';
import { useTakeFeedback, type FeedbackOptions } from '../take/use-take-feedback';
import type { WordRecord } from '../take/word-record';
import { useWordDetail } from '../word-detail/use-word-detail';

/**
 * The voices and the feedback of a step that asks for one word or phrase, and the window that shows a word
 * in detail. Only one voice plays at a time. `view` has to be rendered inside the view that fills the step.
 */
export function usePromptStep(
  { intro_audio, audio }: { intro_audio?: string; audio?: string },
  playback?: FeedbackOptions,
) {
  const intro = useIntro([intro_audio]);
  const voice = useModelVoice(audio);
  const feedback = useTakeFeedback(playback);
  const detail = useWordDetail();

  function silence() {
    intro.stop();
    voice.stop();
    feedback.clear();
  }

  return {
    silence,
    playModel() {
      if (!audio) return;
      silence();
      voice.play();
    },
    answerTake(score: number, recording?: string, isRight?: boolean) {
      feedback.judge(score, isRight);
      feedback.playBack(recording);
    },
    openWord(word: WordRecord, recording?: string) {
      silence();
      detail.open(word, recording);
    },
    view: (
      <>
        {intro.player}
        {voice.player}
        {feedback.view}
        {detail.modal}
      </>
    ),
  };
}
