import type { StyleProp, ViewStyle } from 'react-native';

import { Continue } from '#/components/steps/Continue';
import { useUnheard } from '#/media/microphone/unheard';
import { ratioH, ratioW } from '#/theme/scale';

const aboveTheMicrophone = { bottom: ratioH(50) + ratioW(72) };

interface Props {
  onPress: () => void;
  title?: string;
  /** Positions the button. By default, it is above the microphone. */
  style?: StyleProp<ViewStyle>;
}

/**
 * A button that skips a spoken step, or leads to another form of it. It is only shown while the learner can't
 * be heard, for example because they have refused the microphone.
 */
export const PassUnheard = ({ onPress, title = 'Bỏ qua', style = aboveTheMicrophone }: Props) =>
  useUnheard() && <Continue title={title} style={style} onPress={onPress} />;
