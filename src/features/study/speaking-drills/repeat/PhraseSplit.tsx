/*
 * Shows the sentence as a row of phrases inside one text, so that it wraps like ordinary prose,
 * and dims those that aren't the current one. While there is no current phrase, none is dimmed.
 * The translation follows once the sentence has risen.
 */
import { StyleSheet, View } from 'react-native';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { RepeatSentenceData } from '../content';
import { RISE } from './drill';

type Phrase = NonNullable<RepeatSentenceData['phrases']>[number];

interface Props {
  data: readonly Phrase[];
  /** The phrase that the learner has to say now. Absent while the sentence is being introduced. */
  current?: Phrase;
  /**
   * The translation. It is delayed by `RISE`, the time that the sentence itself takes. If it is
   * empty, nothing is rendered for it.
   */
  subContent?: string;
}

/** The whole sentence. The current phrase stands out from the others. */
export const PhraseSplit = ({ data, current, subContent }: Props) => (
  <View style={styles.texts}>
    <ElementAnimation isShow duration={RISE}>
      <Text size={24} weight="semibold" style={styles.sentence}>
        {data.map((phrase, index) => (
          <Text key={index} style={current && !isSame(phrase, current) && styles.other}>
            {`${phrase.phrase} `}
          </Text>
        ))}
      </Text>
    </ElementAnimation>
    {!!subContent && (
      <ElementAnimation delay={RISE} duration={RISE}>
        <Text size={16} style={styles.translation}>
          {subContent}
        </Text>
      </ElementAnimation>
    )}
  </View>
);

/**
 * Compares the contents, so `current` doesn't have to be the same object as the entry in `data`.
 */
const isSame = (one: Phrase, other: Phrase) =>
  one.phrase === other.phrase && one.phrase_audio === other.phrase_audio;

const styles = StyleSheet.create({
  texts: { gap: ratioH(8), paddingHorizontal: ratioW(16) },
  sentence: { color: CommonColors.gray1, textAlign: 'center' },
  other: { color: CommonColors.white4 },
  translation: { color: CommonColors.gray4, textAlign: 'center' },
});
