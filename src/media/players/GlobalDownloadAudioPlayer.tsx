import { useEffect, useEffectEvent, useState } from 'react';

import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerProps } from '#/platform/playback/media-player-props';
import { trackingError } from '#/services/tracking';
import { passingCopyName } from '#/utils/file-names';

import { download, removeFile } from '../download';
import { removeOldFiles } from '../files';

interface Props extends Omit<MediaPlayerProps, 'source' | 'audioOnly'> {
  audioUrl?: string | null;
  /**
   * The sound is fetched when the player mounts, and again each time this changes. A change of `audioUrl`
   * alone isn't enough.
   */
  extraData?: unknown;
}

/** Returns the location of the copy, or the address itself if the sound can't be downloaded. */
async function load(address: string, name: string) {
  await removeOldFiles();
  return download(address, name, { isRenewed: true }).catch(() => address);
}

/** Plays a sound from a copy that is downloaded each time and deleted afterwards. Shows nothing. */
export function GlobalDownloadAudioPlayer({ audioUrl, extraData, onError, ...player }: Props) {
  const [uri, setUri] = useState<string>();

  const fetchSound = useEffectEvent(() => {
    if (!audioUrl) return undefined;
    const name = passingCopyName(audioUrl);
    let isWanted = true;
    const loading = load(audioUrl, name);
    void loading.then((place) => {
      if (isWanted) setUri(place);
    });
    return () => {
      isWanted = false;
      setUri(undefined);
      void loading.then(() => removeFile(name));
    };
  });
  useEffect(() => fetchSound(), [extraData]);

  if (!uri) return null;
  return (
    <MediaPlayer
      {...player}
      audioOnly
      source={{ uri }}
      onError={(error) => {
        trackingError({ error_type: 'audio_khong_phat', link: audioUrl ?? '' });
        onError?.(error);
      }}
    />
  );
}
