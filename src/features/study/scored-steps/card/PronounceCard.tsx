import { useImperativeHandle, type Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Instruction } from '#/components/steps/Instruction';
import { useOutOfSight } from '#/hooks/out-of-sight';
import type { SpeechCheckResult } from '#/media/speech/types';
import { useModelVoice } from '#/media/use-model-voice';
import { ratioH } from '#/theme/scale';

import { PronounceWord } from '../sentence/PronounceWord';
import { SuggestPronounce } from '../sentence/SuggestPronounce';
import { useIntro } from '../take/use-intro';
import type { WordRecord } from '../take/word-record';
import { hasWords, offersPractice, type LearningCardData } from './card';
import { ImproveBanner } from './ImproveBanner';

export interface PronounceCardHandle {
  /** Stops the card's voices. */
  handlePausePronounceWord: () => void;
}

interface Props {
  ref?: Ref<PronounceCardHandle>;
  data: LearningCardData;
  /** The scored takes of this card, the oldest first. */
  replies: SpeechCheckResult[];
  isActiveNow: boolean;
  isRecording: boolean;
  /** Moves on to the practice cards. Absent if there are none, and on the practice cards themselves. */
  handleLearn?: () => void;
  /** Called when the learner plays or stops the model recording. */
  onListen: () => void;
  onPressWord: (word: WordRecord, take: SpeechCheckResult) => void;
}

const SLOW = 0.7;

/** A sentence to hear and to say, with the score of its last take. */
export function PronounceCard({
  ref,
  data,
  replies,
  isActiveNow,
  isRecording,
  handleLearn,
  onListen,
  onPressWord,
}: Props) {
  const intro = useIntro([data.intro_audio, data.sentence_audio], isActiveNow);
  const voice = useModelVoice(isActiveNow ? data.sentence_audio : undefined);
  const outOfSight = useOutOfSight(!isActiveNow);
  const shown = replies.findLast(hasWords);

  useImperativeHandle(ref, () => ({
    handlePausePronounceWord() {
      intro.stop();
      voice.stop();
    },
  }));

  function soundPress(isSlow: boolean) {
    const rate = isSlow ? SLOW : 1;
    onListen();
    if (rate === voice.rate) voice.stop();
    else voice.play(rate);
  }

  return (
    <View {...outOfSight} style={styles.card}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        {!!data.description && <Instruction text={data.description} />}
        <PronounceWord
          showResult
          words={data}
          wordsResult={shown}
          isShowAudio={!!data.sentence_audio}
          isSlow={voice.rate === undefined ? undefined : voice.rate === SLOW}
          soundPress={soundPress}
          isDisableAudio={isRecording}
          isPlayIntro={intro.isPlaying}
          openDetailModal={(word) => shown && !isRecording && onPressWord(word, shown)}
        />
        {handleLearn && offersPractice(replies) && (
          <ImproveBanner isDisabled={isRecording} onPress={handleLearn} />
        )}
        <SuggestPronounce res={replies.at(-1)} data={data.letter_tips} />
      </ScrollView>
      {intro.player}
      {voice.player}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1 },
  content: { gap: ratioH(12), paddingVertical: ratioH(12) },
});
