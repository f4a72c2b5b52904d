import { use, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { HighlightText } from '#/components/markup/HighlightText';
import { StepFrame } from '#/components/steps/StepFrame';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { StandsStill } from '#/hooks/timers';
import { StudyGlobalMicV2 } from '#/media/mic-bars/StudyGlobalMicV2';
import { tellNotHeard } from '#/media/microphone/failure';
import type { SpeakingScoreMessage } from '#/media/speech/types';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';

import { requestSavePronounResult } from '../requests';
import type { Sentence } from '../sentence/PronounceWord';
import { mayGoOn, NEAR, recordingOf, toScore } from '../take/scoring';
import { PromptPage } from './PromptPage';
import { usePromptStep } from './use-prompt-step';

export interface TranslatePhraseData extends Sentence {
  description?: string;
  /** The prompt. Tags mark the words that the learner has to translate. */
  sentence?: string;
  highlight_phrase?: string;
  phrase?: string;
  audio?: string;
  intro_audio?: string;
  storage_host?: string;
}

/** The words that the learner has to say. */
export const phraseOf = (data: TranslatePhraseData) => data.highlight_phrase || data.phrase || '';

type Props = Pick<
  StudyStepProps<TranslatePhraseData>,
  'data' | 'turnPlay' | 'onNext' | 'isLastLesson'
>;

const SOURCE = 'learn_translate_phrase';
const ACCENT = { b: { ...Fonts.BeVietnamProBold, color: CommonColors.blue2 } };

/** The learner says the marked words of a prompt in English, and their speech is scored live. */
export function LearnTranslatePhrase({ data: record, turnPlay, onNext, isLastLesson }: Props) {
  const { data, lesson_detail_id } = record;
  useEndStudyView(SOURCE);
  const dispatch = useDispatch();
  const step = usePromptStep(data, { isDownloaded: true });
  const [turn, setTurn] = useState<'speaking' | 'scoring'>();
  const isHeard = useRef(false);
  const isStill = use(StandsStill);
  const [messages, setMessages] = useState<SpeakingScoreMessage[]>([]);

  const isRecording = turn !== undefined;
  const last = messages.at(-1);
  const scores = messages.map(({ result }) => toScore(result?.total_score));
  // The learner sees the words that were heard, unless the only take so far had a very low score.
  const showsWords = scores.length > 1 || scores.some((score) => score >= NEAR);
  const host = record.storage_host ?? data.storage_host;

  function onMicPress(stopRecording?: () => void) {
    if (isRecording) {
      setTurn('scoring');
      stopRecording?.();
    } else {
      step.silence();
      isHeard.current = false;
      setTurn('speaking');
    }
  }

  function onFinalMessage(message: SpeakingScoreMessage) {
    const { result, pass = false } = message;
    if (!result?.text || !result.words?.length) return;
    isHeard.current = true;
    setMessages([...messages, message]);
    step.answerTake(toScore(result.total_score), recordingOf(message, host), pass);
    const card = { lesson_turn_play: turnPlay, lesson_detail_id, result: message };
    dispatch(requestSavePronounResult({ data: card }));
  }

  function onCloseMic() {
    setTurn(undefined);
    // If a window has interrupted the take, the learner knows why nothing was heard, and needs no error
    // message.
    if (!isHeard.current && !isStill) tellNotHeard();
  }

  function nextPress() {
    step.silence();
    onNext();
  }

  return (
    <StepFrame
      footer={
        <>
          <StudyGlobalMicV2
            source={SOURCE}
            service="study"
            dataForGrading={{ text: phraseOf(data) }}
            isRecording={isRecording}
            isDisable={turn === 'scoring'}
            onMicPress={onMicPress}
            onFinalMessage={onFinalMessage}
            onCloseMic={onCloseMic}
            showAudioButton
            audioPress={step.playModel}
            showNextButton={mayGoOn(scores, 0)}
            txtButton={isLastLesson ? 'HOÀN THÀNH' : 'TIẾP TỤC'}
            nextPress={nextPress}
          />
          {step.view}
        </>
      }
    >
      <PromptPage
        scoreCard={{ words: data, wordsResult: last?.result, showPronunciation: false }}
        description={data.description}
        transcription={data.ipa}
        heard={showsWords ? last?.result?.words : undefined}
        isRecording={isRecording}
        onPressWord={(word) => step.openWord(word, recordingOf(last, host))}
      >
        <HighlightText size={24} weight="semibold" customLookup={ACCENT} style={centred}>
          {data.sentence}
        </HighlightText>
      </PromptPage>
    </StepFrame>
  );
}

const centred = { textAlign: 'center' } as const;
