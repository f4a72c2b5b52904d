import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerProps } from '#/platform/playback/media-player-props';
import { trackingError } from '#/services/tracking';
import { copyFileName } from '#/utils/file-names';

import { download, removeFile } from '../download';
import { removeOldFiles } from '../files';

interface Props extends Omit<MediaPlayerProps, 'source' | 'audioOnly'> {
  audioUrl?: string | null;
  /** The sound is fetched when the player appears, and again each time this changes. */
  extraData?: unknown;
}

const copyName = (address: string) => copyFileName(address.replaceAll('/', ''));

/** Plays one sound from a copy that is fetched each time and not kept. There is nothing to see. */
export function GlobalDownloadAudioPlayer({ audioUrl, extraData, onError, ...player }: Props) {
  /** The newest fetch: an older one that comes later has nothing to say. */
  const newest = useRef<{ name: string }>(undefined);
  const [sound, setSound] = useState<{ name: string; place: string }>();

  const forget = (name: string) => {
    if (newest.current?.name !== name) removeFile(name);
  };

  const fetchSound = useEffectEvent(async () => {
    if (!audioUrl) return;
    const mine = { name: copyName(audioUrl) };
    newest.current = mine;
    await removeOldFiles();
    const { name } = mine;
    const place = await download(audioUrl, name, { isRenewed: true }).catch(() => audioUrl);
    if (newest.current === mine) setSound({ name, place });
    else forget(name);
  });
  useEffect(() => {
    fetchSound();
    return () => {
      newest.current = undefined;
      setSound(undefined);
    };
  }, [extraData]);

  const forgetSound = useEffectEvent(forget);
  useEffect(() => (sound ? () => forgetSound(sound.name) : undefined), [sound]);

  if (!sound) return null;
  return (
    <MediaPlayer
      {...player}
      audioOnly
      source={{ uri: sound.place }}
      onError={(error) => {
        trackingError({ error_type: 'audio_khong_phat', link: audioUrl ?? '' });
        onError?.(error);
      }}
    />
  );
}
