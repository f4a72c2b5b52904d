import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Instruction } from '#/components/steps/Instruction';
import { Text } from '#/components/Text';
import type { IpaQuestion } from '#/features/sounds/pronunciation/course';
import type { ScoredWord } from '#/media/speech/types';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { IpaScoreCircle } from '../widgets/IpaScoreCircle';
import { TextLookup } from '../widgets/TextLookup';

interface Props {
  heading?: string;
  word?: string;
  data: IpaQuestion['data'];
  /** Undefined until a take has been scored. */
  score?: number;
  letters?: readonly ScoredWord[];
  style?: StyleProp<ViewStyle>;
}

/** The word to say, below the score of the last take. */
export const SoundWord = ({ heading, word, data, score, letters, style }: Props) => (
  <View style={[styles.room, style]}>
    <View style={styles.score}>
      {score !== undefined && <IpaScoreCircle fill={score} size={CIRCLE} strokeWidth={ratioW(6)} />}
    </View>
    {!!heading && <Instruction text={heading} style={styles.heading} />}
    <TextLookup word={word} check_ipa={data?.check_ipa} letters={letters} />
    <Text style={styles.ipa}>{data?.word_pronoun}</Text>
    <Text weight="semibold" style={styles.meaning}>
      {data?.meaning_vn}
    </Text>
  </View>
);

const CIRCLE = ratioH(150);

const styles = StyleSheet.create({
  room: { flexGrow: 1, alignItems: 'center', gap: ratioH(4), padding: ratioW(16) },
  // Keeps the space for the score's ring free, so that nothing moves when the score appears. The negative
  // margin moves the texts up a little, into the opening at the bottom of the ring.
  score: { height: CIRCLE, marginBottom: -CIRCLE / 20 },
  heading: { fontSize: ratioW(12) },
  ipa: { fontSize: ratioH(16), color: CommonColors.gray4, textAlign: 'center' },
  meaning: { fontSize: ratioH(24), color: CommonColors.gray1, textAlign: 'center' },
});
