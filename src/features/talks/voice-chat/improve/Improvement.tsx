import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GradientText } from '#/components/graphics/GradientText';
import { Icon } from '#/components/graphics/Icon';
import { ggTranslate } from '#/components/markup/requests';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { useVoices } from '#/media/use-voices';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { joinTranslation } from '../translation';
import type { ImproveSentenceData } from './PopupImproveSentences';

interface Props extends ImproveSentenceData {
  /** Stops the voices. Set when the window closes. */
  isSilent: boolean;
}

/** What the learner has said, and how to say it better. */
export function Improvement({ text_user, audio_user, grammar, isSilent }: Props) {
  const { fixed_sentence = '', fixed_sentence_audio, explanation } = grammar;
  // `useVoices` has to be called inside the window, so that the voices pause while another window is open
  // above it.
  const { play } = useVoices(isSilent);
  const [translate] = useRequest(ggTranslate);
  const [translation, setTranslation] = useState('');

  const askForTranslation = useEffectEvent(() =>
    translate({
      data: { word: fixed_sentence },
      onSuccess: (reply) => setTranslation(joinTranslation(reply)),
    }),
  );
  useEffect(() => askForTranslation(), []);

  return (
    <View style={styles.card}>
      <Text size={12} weight="bold" style={styles.label}>
        BẠN NÓI
      </Text>
      <Sentence text={text_user} onPlay={audio_user ? () => play(audio_user) : undefined} />
      <View style={styles.line} />
      <GradientText colors={CommonColors.greenGradient} size={12} weight="bold">
        ĐỀ XUẤT KHÁC
      </GradientText>
      <Sentence text={fixed_sentence} onPlay={() => play(fixed_sentence_audio)}>
        {!!translation && (
          <Text size={14} style={styles.translation}>
            {translation}
          </Text>
        )}
      </Sentence>
      {!!explanation && (
        <Text size={14} style={styles.explanation}>
          {explanation}
        </Text>
      )}
    </View>
  );
}

interface SentenceProps {
  text: string;
  onPlay?: () => void;
  children?: ReactNode;
}

const Sentence = ({ text, onPlay, children }: SentenceProps) => (
  <View style={styles.row}>
    {onPlay && (
      <Pressable label={`Nghe: ${text}`} style={styles.speaker} onPress={onPlay}>
        <Icon name="volume" size={ratioW(20)} color={CommonColors.jade_green} />
      </Pressable>
    )}
    <View style={styles.texts}>
      <Text size={16}>{text}</Text>
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { padding: ratioW(16), borderRadius: ratioW(12), backgroundColor: CommonColors.white },
  label: { color: CommonColors.gray12 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: ratioW(8), marginTop: ratioW(8) },
  speaker: { padding: 10, margin: -10 },
  texts: { flex: 1 },
  line: { height: 1, marginVertical: ratioW(16), backgroundColor: CommonColors.gray18 },
  translation: { marginTop: ratioW(4), color: CommonColors.gray12 },
  explanation: { marginTop: ratioW(16), color: CommonColors.gray12 },
});
