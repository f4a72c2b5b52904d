import type { Reaction } from '#/components/steps/reactions';
import { RecordBar } from '#/features/lessons/word-lessons/steps/speak/RecordBar';
import { SlidingSpeaker } from '#/features/lessons/word-lessons/steps/speak/SlidingSpeaker';

import type { SoundTake } from '../take/use-sound-take';

interface Props {
  word?: string;
  take: SoundTake<Reaction>;
  /** Shows the button that plays the model recording. */
  hasSpeaker?: boolean;
  onHear: () => void;
  isLastQuestion: boolean;
  /** Goes to the next step. The button for this is only shown while `onContinue` is set. */
  onContinue?: () => void;
}

/** The bar at the bottom of a step in which the learner says a word. */
export const SoundBar = ({
  word,
  take: { mic, isRecording, isBusy },
  hasSpeaker = true,
  onHear,
  isLastQuestion,
  onContinue,
}: Props) => (
  <RecordBar
    word={word}
    judge={mic.onRecordingComplete}
    onRecordingChange={mic.onStatusRecordingChange}
    onCheckingChange={mic.onChangeLoadingSpeak}
    isBusy={isBusy}
    continueTitle={isLastQuestion ? 'Hoàn thành' : undefined}
    onContinue={onContinue}
  >
    <SlidingSpeaker isShown={hasSpeaker} isDisabled={isRecording} onPress={onHear} />
  </RecordBar>
);
