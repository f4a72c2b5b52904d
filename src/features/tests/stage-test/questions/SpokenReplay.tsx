import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalCircularProgress } from '#/components/score/GlobalCircularProgress';
import { GlobalLookup } from '#/components/steps/GlobalLookup';
import { GlobalVolume } from '#/components/steps/GlobalVolume';
import { Text } from '#/components/Text';
import { MicSpeakWithStatusToast } from '#/media/record-buttons/mic-set';
import { useModelVoice } from '#/media/use-model-voice';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { QuestionFrame, questionText } from '../parts/QuestionFrame';
import type { SpokenStep } from './TabPronounce1';

const HEARD_AFTER = 1500;

/**
 * Shows the learner's best take with its score and sounds, and lets them compare it with the model
 * recording.
 */
export function SpokenReplay(step: SpokenStep) {
  const { description, word, ipa_symbols, meaning_vi, audio, selected } = step.data;
  const { score, dataRecord, myAudio, isNewDataLookup } = selected ?? {};

  // Whether the learner has pressed a play button. If not, their own take plays automatically after
  // `HEARD_AFTER` milliseconds.
  const [isAskedFor, setAskedFor] = useState(false);
  const model = useModelVoice(audio || undefined, { isTracked: true });
  const own = useModelVoice(myAudio || undefined, {
    isTracked: true,
    playsAfter: isAskedFor ? undefined : HEARD_AFTER,
  });
  function hear(voice: typeof own, other: typeof own) {
    setAskedFor(true);
    other.stop();
    voice.play();
  }

  return (
    <QuestionFrame
      step={step}
      lead={<GlobalCircularProgress fill={score} size={ratioW(150)} strokeWidth={ratioW(6)} />}
      caption={description}
      question={
        <>
          {dataRecord?.length ? (
            <GlobalLookup
              letters={dataRecord}
              isDisable={!isNewDataLookup}
              size={24}
              weight="semibold"
              style={questionText}
            />
          ) : (
            <Text size={24} weight="semibold" style={questionText}>
              {word}
            </Text>
          )}
          {!!ipa_symbols && (
            <Text size={16} style={styles.ipa}>
              {ipa_symbols}
            </Text>
          )}
        </>
      }
      detail={meaning_vi}
    >
      <View style={styles.row}>
        <GlobalVolume isDisabled={!audio} onPress={() => hear(model, own)} />
        <MicSpeakWithStatusToast isLocked isSleep={false} wrapContainerStyle={styles.mic} />
        <GlobalVolume
          label="Nghe lại giọng của bạn"
          icon={<Icon name="headphones" size={ratioW(24)} color={CommonColors.blue1} />}
          isDisabled={!myAudio}
          onPress={() => hear(own, model)}
        />
      </View>
      {model.player}
      {own.player}
    </QuestionFrame>
  );
}

const styles = StyleSheet.create({
  ipa: { color: CommonColors.gray4, textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  mic: { marginBottom: 0 },
});
