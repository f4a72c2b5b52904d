import { useEffect, useState } from 'react';

import { stopDownload } from '#/media/download';
import { deleteFileFromLink } from '#/media/files';
import { fetchVideo } from '#/media/players/fetch-video';
import { store } from '#/store/store';

/** Loads a talk's film while the talk opens, each time it does. The device keeps it. */
export function useFilm(address: string, isOpening: boolean) {
  const [film, setFilm] = useState<string>();
  const [share, setShare] = useState(0);

  useEffect(() => {
    if (isOpening) void fetchVideo(address, setShare).then(setFilm);
  }, [address, isOpening]);

  /** For one that can't be played: its copy would fail again. */
  function discard() {
    setFilm(undefined);
    return dropFilm(address);
  }
  return { film, share, discard };
}

/** The learner has not waited for it. */
export function dropFilm(address = '') {
  stopDownload(store.getState().app.jobId);
  return deleteFileFromLink(address);
}
