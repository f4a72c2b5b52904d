import { Sounds } from '#/assets/sounds';
import { playSound } from '#/platform/playback/sound';

import { GlobalButton } from '../buttons/GlobalButton';

export default function SoundsDemo() {
  return Object.entries(Sounds).map(([name, source]) => (
    <GlobalButton key={name} isLinear text={name} onPress={() => playSound(source)} />
  ));
}
