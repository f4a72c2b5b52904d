/*
 * Introduces the sentence with its picture and plays its recording once on mounting. The player
 * gets `onFinish` and calls it at the end of the sound. Without a recording, `onFinish` is called
 * directly, since the drill would otherwise never leave this stage.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Text } from '#/components/Text';
import {
  WatchdogAudioPlayer,
  type WatchdogAudioPlayerHandle,
} from '#/media/players/WatchdogAudioPlayer';
import { ratioH, ratioW } from '#/theme/scale';

import type { RepeatSentenceData } from '../content';

interface Props {
  data: RepeatSentenceData;
  onFinish: () => void;
}

/** The learner hears the sentence. The drill continues when the sound ends or fails. */
export function StepOne({ data: { image, sentence_en, sentence_audio }, onFinish }: Props) {
  const player = useRef<WatchdogAudioPlayerHandle>(null);

  // An effect event can read the current props without being a dependency, so a new `onFinish`
  // from a later render doesn't start the sound again.
  const start = useEffectEvent(() => {
    if (sentence_audio) player.current?.handlePlay(sentence_audio, onFinish);
    else onFinish();
  });
  useEffect(() => start(), []);

  return (
    <View style={styles.page}>
      {!!image && <GlobalImage source={image} contentFit="contain" style={styles.picture} />}
      <Text size={24} weight="semibold" style={styles.sentence}>
        {sentence_en}
      </Text>
      <WatchdogAudioPlayer ref={player} startLimit={Infinity} afterError={0} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioH(24),
    padding: ratioW(16),
  },
  picture: { alignSelf: 'stretch', flexShrink: 1, height: ratioH(240) },
  sentence: { textAlign: 'center' },
});
