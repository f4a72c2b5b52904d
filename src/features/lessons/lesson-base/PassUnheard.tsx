import { Continue } from '#/components/steps/Continue';
import { useUnheard } from '#/media/microphone/unheard';
import { ratioH, ratioW } from '#/theme/scale';

/** Leads past a spoken step while nobody can hear the learner. */
export const PassUnheard = ({ onPress }: { onPress: () => void }) =>
  useUnheard() && <Continue title="Bỏ qua" style={aboveTheMicrophone} onPress={onPress} />;

const aboveTheMicrophone = { bottom: ratioH(50) + ratioW(72) };
