import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import type { DubbedLine } from '#/features/films/dubbing/logic/lines';
import { LookupText } from '#/features/films/videos/lookup/LookupText';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { cardStyles } from './look';

interface Props {
  data: DubbedLine;
  /** Whether looking up words is turned off. */
  disabled: boolean;
}

/** A card with a line for the learner to say. The words have the colours of their last scores. */
export const ItemCard = ({ data, disabled }: Props) => (
  <View style={cardStyles.card}>
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.texts}>
      <LookupText
        alignTextCenter
        containerStyle={styles.text}
        wordStress={data.word_stress}
        wordStressStyle={Fonts.BeVietnamProBold}
        resultData={data.result}
        disabled={disabled}
      >
        {data.script_en}
      </LookupText>
      <Text size={14} style={[cardStyles.text, styles.text]}>
        {data.script_ipa}
      </Text>
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  texts: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(12),
    paddingVertical: ratioW(16),
  },
  text: { maxWidth: '92%' },
});
