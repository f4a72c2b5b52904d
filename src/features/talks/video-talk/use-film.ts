import { useEffect, useState } from 'react';

import { stopDownload } from '#/media/download';
import { deleteFileFromLink } from '#/media/files';
import { fetchVideo } from '#/media/players/fetch-video';
import { store } from '#/store/store';

/**
 * Provides a talk's film when the talk opens. The film is downloaded first, unless the device already has a
 * copy.
 */
export function useFilm(address: string, isOpening: boolean) {
  const [film, setFilm] = useState<string>();
  const [share, setShare] = useState(0);

  useEffect(() => {
    if (isOpening) void fetchVideo(address, setShare).then(setFilm);
  }, [address, isOpening]);

  /** Deletes the copy of a film that can't be played, because it would fail again. */
  function discard() {
    setFilm(undefined);
    return dropFilm(address);
  }
  return { film, share, discard };
}

/** Stops the download of a film, and deletes its copy on the device. */
export function dropFilm(address = '') {
  stopDownload(store.getState().app.jobId);
  return deleteFileFromLink(address);
}
