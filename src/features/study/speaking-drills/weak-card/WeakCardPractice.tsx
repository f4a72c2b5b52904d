/*
 * Lets the learner hear a phrase and say it, and shows the score and the words of the last take. A
 * press on the microphone runs `begin`, a result runs `judge`, and the end of the attempt enables
 * the buttons again. `usePhrasePractice` supplies the players and tells when the learner may go
 * on, while the component itself keeps the take and whether the learner is speaking.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalCircularProgress } from '#/components/score/GlobalCircularProgress';
import { Continue } from '#/components/steps/Continue';
import { GlobalVolume, SlowVolume } from '#/components/steps/GlobalVolume';
import { MakeColorText } from '#/components/steps/MakeColorText';
import { PracticeTitle } from '#/components/steps/PracticeTitle';
import { StepFrame } from '#/components/steps/StepFrame';
import { Text } from '#/components/Text';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { scoreOf } from '#/media/speak-panel/phrase-verdict';
import { usePhrasePractice } from '#/media/speak-panel/use-phrase-practice';
import type { ResultBubblesHandle } from '#/media/speak-panel/use-result-bubbles';
import type { SpeechCheckResult } from '#/media/speech/types';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { DrillMic } from '../mic/DrillMic';
import type { WeakCard } from './requests';

export interface WeakCardStep extends Pick<StudyStepProps, 'lesson_detail_id' | 'turnPlay'> {
  toNextModule: () => void;
}

const SLOW = 0.5;
const GLOW = [CommonColors.orange12, CommonColors.orange11];

/**
 * Every field of the card is optional, so each has its fallback: a standard title, an empty
 * phrase, disabled sound buttons without `audio`, and no line for a missing `ipa` or `meaning_vi`.
 */
export function WeakCardPractice({
  card: { title, phrase = '', ipa, meaning_vi, audio },
  lesson_detail_id,
  turnPlay,
  toNextModule,
}: WeakCardStep & { card: WeakCard }) {
  const practice = usePhrasePractice(audio);
  // `DrillMic` fills this handle, through which `judge` shows its content in the bubbles.
  const bubbles = useRef<ResultBubblesHandle>(null);
  const [isSpeaking, setSpeaking] = useState(false);
  /** The last take. It is removed when the next one begins. */
  const [take, setTake] = useState<SpeechCheckResult>();
  // `words` is used only if `result` is null or undefined. An empty `result` still wins, and the
  // length check below then shows the plain phrase.
  const words = take?.result ?? take?.words;

  // Silences the model before the learner speaks, and removes the old take, so that its score and
  // words aren't taken for those of the new attempt.
  function begin() {
    practice.silence();
    setTake(undefined);
    setSpeaking(true);
  }

  // Leaves `isSpeaking` alone, because `onAttemptEnd` resets it. If the handle is empty, the
  // optional call skips its argument too, so `practice.judge` doesn't run either.
  function judge(result: SpeechCheckResult) {
    setTake(result);
    bubbles.current?.handleShowCustomContent(practice.judge(result));
  }

  // Both sound buttons depend on this: the model mustn't play into an open microphone, and without
  // `audio` there is nothing to play.
  const isMute = isSpeaking || !audio;
  return (
    <StepFrame
      footer={
        <DrillMic
          ref={bubbles}
          text={phrase}
          lessonDetailId={lesson_detail_id}
          turnPlay={turnPlay}
          onMicPressCustom={begin}
          handleSend={judge}
          onAttemptEnd={() => setSpeaking(false)}
          source="pronunciation_test"
          service="study"
        >
          <SlowVolume isDisabled={isMute} onPress={() => practice.playModel(SLOW)} />
          {practice.mayGoOn && <Continue disable={isSpeaking} onPress={toNextModule} />}
        </DrillMic>
      }
    >
      <View style={styles.page}>
        <PracticeTitle text={title || 'Luyện tập Cụm yếu'} colors={GLOW} />
        <GlobalCircularProgress
          isAlwayShowScore
          size={ratioH(150)}
          strokeWidth={ratioH(6)}
          fill={take && scoreOf(take)}
        />
        {words?.length ? (
          <MakeColorText size={20} weight="semibold" words={words} style={styles.phrase} />
        ) : (
          <Text size={24} weight="semibold" style={styles.phrase}>
            {phrase}
          </Text>
        )}
        <View style={styles.sound}>
          <GlobalVolume isDisabled={isMute} onPress={() => practice.playModel()} />
          {!!ipa && <Text size={16}>{ipa}</Text>}
        </View>
        {!!meaning_vi && (
          <Text size={16} style={styles.phrase}>
            {meaning_vi}
          </Text>
        )}
      </View>
      {practice.players}
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  // Leaves room for the bubbles of the microphone, which float over the bottom of the page.
  page: {
    alignItems: 'center',
    gap: ratioH(16),
    paddingTop: ratioH(20),
    paddingBottom: ratioH(56),
    paddingHorizontal: ratioW(16),
  },
  phrase: { textAlign: 'center' },
  sound: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
});
