import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { CommonColors } from '#/theme/colors';

/** Stands for a step that can't be played: nobody knows its type, or it has nothing to answer. */
export const NextQuestion = ({ onNext }: { onNext?: () => void }) => (
  <View style={styles.page}>
    <GlobalButton isLinear text="Câu tiếp theo" onPress={() => onNext?.()} />
  </View>
);

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.white,
  },
});
