import { MicASR } from '#/media/record-buttons/mic-set';
import type { AsrResult } from '#/media/speech/types';

import { isListening, type FilmedTalk, type ScreenEvent } from '../logic/filmed-talk';

interface Props {
  talk: FilmedTalk;
  send: (event: ScreenEvent) => void;
  onRecord: () => void;
  onAnswer: (answer: AsrResult) => void;
}

/** The record button for a talk in a lesson. It transcribes the answer once the learner has finished. */
export function LessonMic({ talk, send, onRecord, onAnswer }: Props) {
  const { phase } = talk;
  if (!isListening(talk) || phase === 'judging') return null;

  return (
    <MicASR
      isCircle
      isSleep={false}
      isDisabled={phase === 'sending'}
      onStatusRecordingChange={(isOn) => {
        send({ type: 'recording', isOn });
        if (isOn) onRecord();
      }}
      onChangeLoadingSpeak={(isOn) => send({ type: 'transcribing', isOn })}
      onUserMessage={(text) => send({ type: 'words', text })}
      onRecordingComplete={onAnswer}
    />
  );
}
