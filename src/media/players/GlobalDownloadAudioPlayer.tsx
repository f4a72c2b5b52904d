import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerProps } from '#/platform/playback/media-player-props';
import { trackingError } from '#/services/tracking';
import { copyFileName } from '#/utils/file-names';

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

const copyName = (address: string) => copyFileName(address.replaceAll('/', ''));

/** Plays a sound from a copy that is downloaded each time and deleted afterwards. Shows nothing. */
export function GlobalDownloadAudioPlayer({ audioUrl, extraData, onError, ...player }: Props) {
  /** The latest fetch. The result of an older one that finishes later is ignored. */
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
