import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { STEP_FOOT } from '#/components/steps/StepFrame';
import { ratioW } from '#/theme/scale';

/**
 * The bar at the bottom of a step, with the button to continue. The bar keeps its height while there is no
 * button.
 */
export const ContinueBar = ({
  isOffered,
  text = 'Tiếp tục',
  onPress,
}: {
  isOffered: boolean;
  text?: string;
  onPress: () => void;
}) => (
  <View style={styles.bar}>
    {isOffered && <GlobalButton isLinear text={text} onPress={onPress} />}
  </View>
);

const styles = StyleSheet.create({
  bar: { alignItems: 'center', height: ratioW(48), marginTop: ratioW(16), marginBottom: STEP_FOOT },
});
