import type { StyleProp, ViewStyle } from 'react-native';

import { Continue } from '#/components/steps/Continue';
import { useUnheard } from '#/media/microphone/unheard';
import { ratioH, ratioW } from '#/theme/scale';

const aboveTheMicrophone = { bottom: ratioH(50) + ratioW(72) };

interface Props {
  onPress: () => void;
  /** Positions the button. By default, it is above the microphone. */
  style?: StyleProp<ViewStyle>;
}

/**
 * A button that skips a spoken step. It is only shown while the learner can't be heard, for example because
 * they have refused the microphone.
 */
export const PassUnheard = ({ onPress, style = aboveTheMicrophone }: Props) =>
  useUnheard() && <Continue title="Bỏ qua" style={style} onPress={onPress} />;
