import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { DD_RUM_SERVICE } from '#/constants/tracking';
import type { VoiceChat } from '#/features/talks/voice-chat/types';
import { TrackedAudioPlayer } from '#/media/players/tracked-players';
import { tellUnheard } from '#/media/tell-unheard';
import { monitoring } from '#/services/monitoring';

const PLAY = 'play_audio';

/** Plays the tutor's voice in a talk on a topic, and reports each play to monitoring. */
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

/** Plays the file once, from its start. */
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
      // Browsers refuse to play anything before the learner's first press. The talk then continues without
      // the voice.
      onPlaybackRefused={end}
    />
  );
}
