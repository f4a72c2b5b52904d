import type { Reaction } from '#/components/steps/reactions';
import { RecordBar } from '#/features/lessons/word-lessons/steps/speak/RecordBar';
import { SlidingSpeaker } from '#/features/lessons/word-lessons/steps/speak/SlidingSpeaker';

import type { SoundTake } from '../take/use-sound-take';

interface Props {
  word?: string;
  take: SoundTake<Reaction>;
  /** The button for the model is in its place. */
  hasSpeaker?: boolean;
  onHear: () => void;
  isLastQuestion: boolean;
  /** The way on is open while this is given. */
  onContinue?: () => void;
}

/** The foot of a step in which a word is said. */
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
