import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SpokenWords } from '#/media/SpokenWords';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Correction } from './Correction';
import type { FixedSentence } from './requests';

export interface WordVoices {
  /** The name of the screen, sent to the server with each request for a word's audio. */
  source?: string;
  /** Returns the address of a word's audio. If absent, the address is requested from the server. */
  voiceOf?: (word: string) => string;
}

interface Props extends WordVoices {
  sentences?: FixedSentence[];
  /** Words whose pronunciation the learner should practise. */
  words?: string[];
  marksParts?: boolean;
}

/** What the learner can do better: sentences to correct, and words to practise. */
export const Details = ({
  sentences = [],
  words = [],
  source,
  voiceOf,
  marksParts = false,
}: Props) => (
  <View style={styles.cards}>
    {sentences.length > 0 && (
      <Card title="CÂU BẠN CẦN SỬA">
        {sentences.map((sentence, index) => (
          <Fragment key={index}>
            {index > 0 && <View style={styles.line} />}
            <Correction sentence={sentence} marksParts={marksParts} />
          </Fragment>
        ))}
      </Card>
    )}
    {words.length > 0 && (
      <Card title="TỪ CẦN LUYỆN TẬP PHÁT ÂM">
        <SpokenWords
          words={words.map((word) => ({ word, audio: voiceOf?.(word) }))}
          source={source}
        />
      </Card>
    )}
  </View>
);

const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.card}>
    <Text accessibilityRole="header" size={12} weight="bold" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

/** A link that opens the details. The page removes it when they are open. */
export const DetailsLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Pressable style={styles.link} onPress={onPress}>
    <Text size={14} weight="semibold" style={styles.linkText}>
      {text}
    </Text>
    <Icon name="down" size={ratioW(18)} color={CommonColors.orange3} />
  </Pressable>
);

const styles = StyleSheet.create({
  cards: { gap: ratioW(16) },
  card: {
    gap: ratioW(12),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 16px ${CommonColors.shadow}`,
  },
  title: { letterSpacing: 0.6, color: CommonColors.text8 },
  line: { height: 1, backgroundColor: CommonColors.gray15 },
  link: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: ratioW(4),
    padding: ratioW(10),
  },
  linkText: { color: CommonColors.orange3 },
});
