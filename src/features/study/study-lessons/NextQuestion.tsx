import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { CommonColors } from '#/theme/colors';

/**
 * A button to the next step. It replaces a step that can't be played: its type is unknown, its content is
 * incomplete, or it has failed to render.
 */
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
