import { Sounds } from '#/assets/sounds';
import { playSound } from '#/platform/sound';

import { GlobalButton } from './GlobalButton';

export default function SoundsDemo() {
  return Object.entries(Sounds).map(([name, source]) => (
    <GlobalButton key={name} isLinear text={name} onPress={() => playSound(source)} />
  ));
}
