import { useEffect, useState } from 'react';

import type { DubbedLine } from '#/features/films/dubbing/logic/lines';
import type { DubHistoryLine } from '#/features/films/videos/records';
import { download, removeFile } from '#/media/download';
import { copyFileName } from '#/utils/file-names';

import type { Take } from './replay';

/** A line's take, still on the server. Some lines have none. */
export type Recording = Omit<Take, 'uri'> & { uri?: string };

export const recordingsOf = (lines: readonly DubbedLine[]): Recording[] =>
  lines.map(({ start_time, end_time, audio, timeMultiply = 1 }) => ({
    start: start_time,
    end: end_time,
    uri: audio,
    rate: timeMultiply,
  }));

/** The speed of a past dub is that of the film during the take, which is as much too long. */
export const pastRecordingsOf = (lines: readonly DubHistoryLine[]): Recording[] =>
  lines.map(({ start_time, end_time, audio_url, speed = 1 }) => ({
    start: start_time * 1000,
    end: end_time * 1000,
    uri: audio_url,
    rate: speed > 0 && speed < 1 ? 1 / speed : speed || 1,
  }));

async function load(recordings: readonly Recording[]) {
  const loading = recordings.map(async ({ uri, ...line }): Promise<Take[]> => {
    if (!uri) return [];
    try {
      return [{ ...line, uri: await download(uri, copyFileName(uri)) }];
    } catch {
      // That line stays silent.
      return [];
    }
  });
  return (await Promise.all(loading)).flat();
}

/**
 * The takes once they are on the device, without those that can't be had. They are removed with the
 * screen, which has to be given the same recordings for as long as it shows.
 */
export function useTakes(recordings: readonly Recording[]) {
  const [takes, setTakes] = useState<readonly Take[]>();

  useEffect(() => {
    let isHere = true;
    const loading = load(recordings);
    void loading.then((loaded) => {
      if (isHere) setTakes(loaded);
    });
    return () => {
      isHere = false;
      const names = recordings.flatMap(({ uri }) => (uri ? copyFileName(uri) : []));
      void loading.then(() => Promise.all(names.map(removeFile)));
    };
  }, [recordings]);

  return takes;
}
