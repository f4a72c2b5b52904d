import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { PaleButton } from '#/components/buttons/PaleButton';
import { useDelaySingleAction } from '#/hooks/single-action';
import { ratioW } from '#/theme/scale';

import { nextText } from '../question';

interface Props {
  handleNext: () => void;
  handleBack: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  textNext?: string;
}

/**
 * The buttons that lead back and forth through an answered test. If the learner presses several times
 * quickly, only the last press counts.
 */
export function ButtonNextPrevent({
  handleNext,
  handleBack,
  containerStyle,
  textNext = nextText(),
}: Props) {
  const { delaySingleAction } = useDelaySingleAction();

  return (
    <View style={[styles.row, containerStyle]}>
      <PaleButton
        text="Câu trước"
        containerStyle={styles.button}
        onPress={() => delaySingleAction(handleBack)}
      />
      <GlobalButton
        isLinear
        text={textNext}
        wrapBtn={styles.next}
        containerStyle={styles.button}
        onPress={() => delaySingleAction(handleNext)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', alignSelf: 'stretch' },
  button: { width: '48%' },
  // Keeps the button's text on one line.
  next: { paddingHorizontal: ratioW(8) },
});
