import { View } from 'react-native';

import { GlobalButton, type GlobalButtonProps } from '#/components/buttons/GlobalButton';
import { TapShield } from '#/components/TapShield';

/** A step's one button. Each of its texts is pressed by itself: a double tap doesn't skip the result. */
export const StepButton = (button: GlobalButtonProps & { text: string }) => (
  <View>
    <GlobalButton isLinear {...button} />
    <TapShield key={button.text} />
  </View>
);
