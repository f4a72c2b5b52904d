import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  word?: string;
  meaning?: string;
}

/** The word that the learner is asked about. */
export const WordBox = ({ word, meaning }: Props) => (
  <View style={styles.box}>
    <Text size={24} weight="semibold" style={styles.word}>
      {word}
    </Text>
    {!!meaning && (
      <Text size={16} style={styles.meaning}>
        {meaning}
      </Text>
    )}
  </View>
);

const centred = { textAlign: 'center', color: CommonColors.gray1 } as const;

const styles = StyleSheet.create({
  box: {
    padding: ratioW(24),
    gap: ratioW(4),
    borderRadius: ratioW(17),
    backgroundColor: CommonColors.white1,
  },
  word: { ...centred, lineHeight: ratioW(32) },
  meaning: { ...centred, lineHeight: ratioW(24) },
});
