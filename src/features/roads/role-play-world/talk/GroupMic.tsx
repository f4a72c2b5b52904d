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
  /** True while the learner speaks, and again while that is judged. */
  onListen: (isListening: boolean) => void;
}

/** A sentence to say. Its score chooses the answer; one that fits none leaves another try. */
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

  /** Like the best answer: a lower one may ask for the same sentence again. */
  function pass() {
    // A take that is under way tells nothing more.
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
