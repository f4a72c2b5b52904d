import { useIsFocused } from '@react-navigation/native';

import { AutoPlayVideoView } from '#/media/players/AutoPlayVideoView';
import { trackingError } from '#/services/tracking';

interface Props {
  source: string;
  isSilent: boolean;
}

/** The background sounds of the place where a chat is set. */
export function Ambience({ source, isSilent }: Props) {
  // The sounds stay off while another screen covers the chat. Otherwise they would start again when the
  // tutor falls silent.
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
