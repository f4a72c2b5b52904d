import { View } from 'react-native';

import { GlobalButton, type GlobalButtonProps } from '#/components/buttons/GlobalButton';
import { TapShield } from '#/components/TapShield';

/**
 * The main button of a step. It ignores taps for a moment when its text changes, so that a double tap
 * doesn't skip the result.
 */
export const StepButton = (button: GlobalButtonProps & { text: string }) => (
  <View>
    <GlobalButton isLinear {...button} />
    <TapShield key={button.text} />
  </View>
);
