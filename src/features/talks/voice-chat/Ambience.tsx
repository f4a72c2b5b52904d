import { useIsFocused } from '@react-navigation/native';

import { AutoPlayVideoView } from '#/media/players/AutoPlayVideoView';
import { trackingError } from '#/services/tracking';

interface Props {
  source: string;
  isSilent: boolean;
}

/** The sounds of the place that a chat takes the learner to. */
export function Ambience({ source, isSilent }: Props) {
  // Nothing else may start it beneath another screen.
  const isOff = !useIsFocused() || isSilent;
  return (
    <AutoPlayVideoView
      audioOnly
      playsAlong
      repeat
      source={{ uri: source }}
      autoPlay={!isOff}
      isMute={isOff}
      onError={() => trackingError({ error_type: 'audio_fail', link: source })}
    />
  );
}
