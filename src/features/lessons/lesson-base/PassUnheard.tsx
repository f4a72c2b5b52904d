import type { StyleProp, ViewStyle } from 'react-native';

import { Continue } from '#/components/steps/Continue';
import { useUnheard } from '#/media/microphone/unheard';
import { ratioH, ratioW } from '#/theme/scale';

const aboveTheMicrophone = { bottom: ratioH(50) + ratioW(72) };

interface Props {
  onPress: () => void;
  /** Its place, where it isn't the usual one. */
  style?: StyleProp<ViewStyle>;
}

/** Leads past a spoken step while nobody can hear the learner. */
export const PassUnheard = ({ onPress, style = aboveTheMicrophone }: Props) =>
  useUnheard() && <Continue title="Bỏ qua" style={style} onPress={onPress} />;
