import { Sounds } from '#/assets/sounds';
import { GlobalButton } from '#/components/buttons/GlobalButton';

import { pauseAudio, playAudio } from '../global-audio';
import { useVoices } from '../use-voices';
import { demoMedia } from './demo-media';

const SOUNDS = { Đúng: Sounds.right, Sai: Sounds.wrong };
const CLIPS = { 'Hội thoại từ mạng': demoMedia.talk, 'Tệp không có': demoMedia.missing };

export default function GlobalAudioDemo() {
  const voices = useVoices();
  return (
    <>
      {Object.entries(SOUNDS).map(([name, sound]) => (
        <GlobalButton key={name} isLinear text={name} onPress={() => playAudio(sound)} />
      ))}
      {Object.entries(CLIPS).map(([name, uri]) => (
        <GlobalButton key={name} isLinear text={name} onPress={() => voices.play(uri)} />
      ))}
      <GlobalButton
        isLinear
        text="Dừng"
        onPress={() => {
          pauseAudio();
          voices.stop();
        }}
      />
    </>
  );
}
