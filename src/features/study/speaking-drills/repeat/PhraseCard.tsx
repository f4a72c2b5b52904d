import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { RightSound } from '#/media/RightSound';
import { PRAISE, RETRY } from '#/media/speak-panel/result-kinds';
import { useModelVoice } from '#/media/use-model-voice';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { Drill } from './drill';

const LOOKS = {
  none: { color: CommonColors.blue1, backgroundColor: CommonColors.white1 },
  right: { color: PRAISE, backgroundColor: '#EBF9EE' },
  wrong: { color: RETRY, backgroundColor: '#FEEFEC' },
};

interface Props extends Partial<Pick<Drill, 'isSpeaking' | 'verdict'>> {
  text?: string;
  /** Whether the learner has to say this text now. If not, the card makes no sound by itself. */
  isActive?: boolean;
  translation?: string;
  /**
   * The recording of the text. It plays when the card becomes active, after each wrong take, and when the
   * card is pressed.
   */
  audio?: string;
}

/** A card with the text that the learner has to say, in the colours of the verdict. */
export function PhraseCard({
  text,
  translation,
  audio,
  isActive = true,
  isSpeaking = false,
  verdict,
}: Props) {
  const voice = useModelVoice(audio, { playsAfter: isActive ? 0 : undefined });
  const { color, backgroundColor } = LOOKS[verdict ?? 'none'];

  const follow = useEffectEvent(() => {
    if (!isActive || isSpeaking) voice.stop();
    if (verdict === 'wrong') voice.playByItself();
  });
  useEffect(() => follow(), [isActive, isSpeaking, verdict]);

  return (
    <Pressable
      activeOpacity={0.7}
      // The recording must not play over the learner's voice, or over the sound of a right verdict.
      disabled={isSpeaking || verdict === 'right' || !audio}
      style={[styles.card, { backgroundColor }]}
      onPress={() => voice.play()}
    >
      {!!audio && (
        <View style={!!verdict && styles.hidden}>
          <Icon name="volume" size={ratioW(24)} color={CommonColors.blue1} />
        </View>
      )}
      <Text size={24} weight="semibold" style={[styles.text, { color }]}>
        {text}
      </Text>
      {!!translation && (
        <Text size={16} style={[styles.text, styles.translation]}>
          {translation}
        </Text>
      )}
      {voice.player}
      {verdict === 'right' && <RightSound />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: ratioW(8),
    marginHorizontal: ratioW(16),
    padding: ratioW(16),
    borderRadius: ratioW(16),
  },
  hidden: { opacity: 0 },
  text: { textAlign: 'center' },
  translation: { color: CommonColors.gray4 },
});
