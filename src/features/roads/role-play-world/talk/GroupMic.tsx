import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { MakeColorText } from '#/components/steps/MakeColorText';
import { Text } from '#/components/Text';
import { PassUnheard } from '#/features/lessons/lesson-base/PassUnheard';
import { useTimers } from '#/hooks/timers';
import { playAudio } from '#/media/global-audio';
import { MicSpeak } from '#/media/record-buttons/mic-set';
import type { SpeechCheckResult } from '#/media/speech/types';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { wholePercent } from '#/utils/numbers';

import { useMiniGame } from '../mini-game';
import { bestChoice, findBand, isTopScore, type StoryEvent } from '../quests/story';
import type { DialogueStage } from '../records';
import { AFTER_VERDICT } from './use-hushed-music';

interface Props {
  stage: DialogueStage;
  /** Called with true while the learner speaks and while the take is judged, and with false afterwards. */
  onListen: (isListening: boolean) => void;
}

/**
 * A sentence for the learner to say. Their score decides which of the stage's choices the story follows. If
 * there is no choice for the score, they can try again.
 */
export function GroupMic({ stage, onListen }: Props) {
  const { conversation } = useMiniGame();
  const after = useTimers();
  const hasLedOn = useRef(false);
  const [take, setTake] = useState<SpeechCheckResult>();
  const [isAnswered, setAnswered] = useState(false);
  const words = take?.words ?? take?.result;

  function leadOn(event: StoryEvent) {
    if (hasLedOn.current) return;
    hasLedOn.current = true;
    conversation.send(event);
  }

  /**
   * Skips the sentence, as if it had got the best score. A lower score might lead to the same sentence
   * again.
   */
  function pass() {
    // This component unmounts before a take in progress could report its end, so the end is reported here.
    onListen(false);
    const choice = bestChoice(stage);
    leadOn(choice ? { type: 'answer', choice } : { type: 'goOn' });
  }

  function judge(result: SpeechCheckResult) {
    setTake(result);
    const score = wholePercent(result.total_score ?? 0);
    const choice = findBand(stage, score);
    if (!choice) return;
    setAnswered(true);
    playAudio(isTopScore(stage, score) ? Sounds.right : Sounds.wrong);
    after(AFTER_VERDICT, () => leadOn({ type: 'answer', choice }));
  }

  return (
    <View style={styles.group}>
      <Text style={styles.hint}>Bạn nói câu này nhé</Text>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.sentence}>
        {words?.length ? (
          <MakeColorText size={18} weight="semibold" words={words} style={styles.text} />
        ) : (
          <Text size={18} weight="semibold" style={styles.text}>
            {stage.asr_text}
          </Text>
        )}
      </ScrollView>
      <View>
        <MicSpeak
          isFullWidth
          isSleep={false}
          isLocked={isAnswered}
          word={stage.asr_text}
          onStatusRecordingChange={onListen}
          onChangeLoadingSpeak={onListen}
          onRecordingComplete={judge}
        />
        <PassUnheard style={styles.besideTheMicrophone} onPress={pass} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: ratioW(16) },
  hint: { marginBottom: -ratioW(8), color: CommonColors.text8 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  sentence: { paddingHorizontal: ratioW(24) },
  text: { textAlign: 'center', lineHeight: ratioW(28), color: CommonColors.gray2 },
  besideTheMicrophone: { top: ratioW(8) },
});
