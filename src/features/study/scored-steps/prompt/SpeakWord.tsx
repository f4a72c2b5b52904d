import { useState } from 'react';

import { StepFrame } from '#/components/steps/StepFrame';
import { Text } from '#/components/Text';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { tellNotHeard } from '#/media/microphone/failure';
import { MicSpeakPanel } from '#/media/speak-panel/MicSpeakPanel';
import type { SpeechCheckResult } from '#/media/speech/types';
import { CommonSize } from '#/theme/sizes';

import type { Sentence } from '../sentence/PronounceWord';
import { mayGoOn, recordingOf, toScore } from '../take/scoring';
import { PromptPage } from './PromptPage';
import { usePromptStep } from './use-prompt-step';

export interface SpeakWordData extends Sentence {
  word?: string;
  description?: string;
  meaning_vi?: string;
  pronunciation?: string;
  audio?: string;
  intro_audio?: string;
  storage_host?: string;
}

type Props = Pick<StudyStepProps<SpeakWordData>, 'data' | 'onNext'>;

/** The learner sees a meaning and says the English word for it. */
export function SpeakWord({ data: { data }, onNext }: Props) {
  useEndStudyView('speaking_word');
  const step = usePromptStep(data);
  const [isRecording, setRecording] = useState(false);
  const [replies, setReplies] = useState<SpeechCheckResult[]>([]);
  const last = replies.at(-1);

  function handleSend(reply: SpeechCheckResult) {
    if (!reply.result?.length) return tellNotHeard();
    setReplies([...replies, reply]);
    step.answerTake(toScore(reply.total_score), recordingOf(reply, data.storage_host));
  }

  function nextPress() {
    step.silence();
    onNext();
  }

  return (
    <StepFrame
      footer={
        <>
          <MicSpeakPanel
            word={data.word ?? ''}
            isRecording={isRecording}
            setRecording={setRecording}
            onMicPressCustom={step.silence}
            handleSend={handleSend}
            showAudioButton
            soundPress={step.playModel}
            showNextButton={mayGoOn(replies.map(({ total_score }) => toScore(total_score)))}
            nextPress={nextPress}
          />
          {step.view}
        </>
      }
    >
      <PromptPage
        scoreCard={{ words: data, wordsResult: last }}
        description={data.description}
        transcription={data.pronunciation}
        heard={last?.result}
        isRecording={isRecording}
        onPressWord={(word) => step.openWord(word, recordingOf(last, data.storage_host))}
      >
        <Text size={36} weight="bold" style={meaning}>
          {data.meaning_vi}
        </Text>
      </PromptPage>
    </StepFrame>
  );
}

const meaning = { maxWidth: CommonSize.srcWidth * 0.8, textAlign: 'center' } as const;
