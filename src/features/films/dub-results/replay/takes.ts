import { useEffect, useState } from 'react';

import type { DubbedLine } from '#/features/films/dubbing/logic/lines';
import type { DubHistoryLine } from '#/features/films/videos/records';
import { download, removeFile } from '#/media/download';
import { passingCopyName } from '#/utils/file-names';

import type { Take } from './replay';

/** The take of a line, before it is downloaded. If the line has no take, `uri` is absent. */
export type Recording = Omit<Take, 'uri'> & { uri?: string };

export const recordingsOf = (lines: readonly DubbedLine[]): Recording[] =>
  lines.map(({ start_time, end_time, audio, timeMultiply = 1 }) => ({
    start: start_time,
    end: end_time,
    uri: audio,
    rate: timeMultiply,
  }));

/**
 * The takes of a past dub. `speed` is how fast the film played during the recording. If the film was slowed
 * down, the take is too long, so it is played faster.
 */
export const pastRecordingsOf = (lines: readonly DubHistoryLine[]): Recording[] =>
  lines.map(({ start_time, end_time, audio_url, speed = 1 }) => ({
    start: start_time * 1000,
    end: end_time * 1000,
    uri: audio_url,
    rate: speed > 0 && speed < 1 ? 1 / speed : speed || 1,
  }));

interface Copy extends Take {
  /** The name of the take's file on the device. */
  name: string;
}

async function load(copies: readonly Copy[]) {
  const loading = copies.map(async ({ uri, name, ...line }): Promise<Take[]> => {
    try {
      return [{ ...line, uri: await download(uri, name) }];
    } catch {
      // The line then stays silent.
      return [];
    }
  });
  return (await Promise.all(loading)).flat();
}

/**
 * Downloads the takes, and returns them when that is done. Takes that can't be downloaded are left out. The
 * files are deleted when the screen closes. Always pass the same array, because a new one starts another
 * download.
 */
export function useTakes(recordings: readonly Recording[]) {
  const [takes, setTakes] = useState<readonly Take[]>();

  useEffect(() => {
    let isHere = true;
    const copies = recordings.flatMap(({ uri, ...line }) =>
      uri ? { ...line, uri, name: passingCopyName(uri) } : [],
    );
    const loading = load(copies);
    void loading.then((loaded) => {
      if (isHere) setTakes(loaded);
    });
    return () => {
      isHere = false;
      void loading.then(() => Promise.all(copies.map(({ name }) => removeFile(name))));
    };
  }, [recordings]);

  return takes;
}
