import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { DD_RUM_SERVICE } from '#/constants/tracking';
import type { VoiceChat } from '#/features/talks/voice-chat/types';
import { TrackedAudioPlayer } from '#/media/players/tracked-players';
import { tellUnheard } from '#/media/tell-unheard';
import { monitoring } from '#/services/monitoring';

const PLAY = 'play_audio';

/** The tutor's voice in the talk on a topic, which monitoring hears of as well. */
export function TopicVoice({ chat }: { chat: VoiceChat }) {
  const { audio, play, ...voice } = chat.voice;
  if (!audio) return null;
  return <Voice key={play} audio={audio} {...voice} onEnd={() => chat.endVoice(play)} />;
}

interface Props {
  audio: string;
  isReplay?: boolean;
  onEnd: () => void;
}

/** One play, from the start of its file. */
function Voice({ audio, isReplay = false, onEnd }: Props) {
  const isFocused = useIsFocused();
  const step = { service: DD_RUM_SERVICE.QUIBO_GPT, interaction_flow: PLAY, url: audio };

  const noteStart = useEffectEvent(() => monitoring.startAction(PLAY, { ...step, source: PLAY }));
  useEffect(() => noteStart(), []);

  function end() {
    monitoring.stopAction(PLAY, step);
    onEnd();
  }

  return (
    <TrackedAudioPlayer
      endsWhenCutOff
      source={{ uri: audio }}
      paused={!isFocused}
      onEnd={end}
      onError={() => {
        tellUnheard(isReplay);
        end();
      }}
      // A page that nobody has touched yet stays silent: the talk goes on without the voice.
      onPlaybackRefused={end}
    />
  );
}
