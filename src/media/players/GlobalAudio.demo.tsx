import { Sounds } from '#/assets/sounds';
import { GlobalButton } from '#/components/buttons/GlobalButton';

import { pauseAudio, playAudio } from '../global-audio';
import { demoMedia } from './demo-media';

const SOUNDS = {
  Đúng: Sounds.right,
  Sai: Sounds.wrong,
  'Hội thoại từ mạng': { uri: demoMedia.talk },
  'Tệp không có': { uri: demoMedia.missing },
};

export default function GlobalAudioDemo() {
  return (
    <>
      {Object.entries(SOUNDS).map(([name, sound]) => (
        <GlobalButton key={name} isLinear text={name} onPress={() => playAudio(sound)} />
      ))}
      <GlobalButton isLinear text="Dừng" onPress={pauseAudio} />
    </>
  );
}
