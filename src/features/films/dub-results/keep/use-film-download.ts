import NetInfo from '@react-native-community/netinfo';
import { useEffect, useRef, useState, type RefObject } from 'react';

import type { AlertModalHandle } from '#/components/modals/AlertModal';
import { download, stopDownload } from '#/media/download';
import { mayUseGallery, putIntoGallery } from '#/platform/files/gallery';
import { safeFileName } from '#/utils/file-names';
import { removeAccents } from '#/utils/texts';

export type DownloadStatus = 'load' | 'loading' | 'loaded';

/**
 * One attempt to download the film, from the press on the button until it succeeds, fails or is cancelled.
 */
export interface Attempt {
  isOver: boolean;
  /** Cancels whatever the attempt is doing at the moment. */
  stop?: () => void;
}

/** The percentage that the button's progress ring shows until the first progress is known. */
const BEGUN = 1;

/** Android doesn't recognise a film whose file name contains "&" or "=", and refuses to save it. */
const fileNameOf = (title = '') =>
  safeFileName(`${removeAccents(title.normalize('NFC')) || 'video'}.mp4`).replace(/[&=]/g, '_');

async function sayFailed(alert: AlertModalHandle | null) {
  const { isConnected } = await NetInfo.fetch();
  alert?.onShow(
    isConnected === false
      ? 'Không có kết nối internet'
      : 'Úi trời, có lỗi mất rồi ạ. Bạn thử lại nha 😢😭😭',
  );
}

export interface FilmToKeep {
  title?: string;
  /** The gallery's album in which the film is saved. */
  album: string;
  /** Shows whether the download has succeeded or failed. */
  alert: RefObject<AlertModalHandle | null>;
  /** Gets the address of the dub's film, and passes it to `take`. Calls `fail` if that is impossible. */
  find: (attempt: Attempt, take: (link: string) => void, fail: () => void) => void;
}

/** Downloads a dub's film into the learner's gallery. Closing the screen cancels the download. */
export function useFilmDownload({ title, album, alert, find }: FilmToKeep) {
  const [status, setStatus] = useState<DownloadStatus>('load');
  const [progress, setProgress] = useState(BEGUN);
  const current = useRef<Attempt>(undefined);

  function end() {
    const attempt = current.current;
    current.current = undefined;
    if (!attempt) return;
    attempt.isOver = true;
    attempt.stop?.();
  }
  const leave = useRef(end);
  useEffect(() => () => leave.current(), []);

  function begin() {
    const attempt: Attempt = { isOver: false };
    current.current = attempt;

    const fail = () => {
      if (attempt.isOver) return;
      end();
      setStatus('load');
      void sayFailed(alert.current);
    };
    const finish = () => {
      if (attempt.isOver) return;
      setStatus('loaded');
      setProgress(100);
      alert.current?.onShow('Đã tải xuống bộ nhớ thiết bị', false);
    };
    const follow = (share: number) => {
      if (!attempt.isOver) setProgress((before) => Math.round(share * 100) || before);
    };
    const keep = async (link: string) => {
      const name = fileNameOf(title);
      const place = await download(link, name, {
        // A film that was dubbed again may have the same address as before.
        isRenewed: true,
        onStart: (jobId) => (attempt.stop = () => stopDownload(jobId)),
        onProgress: follow,
      });
      if (!attempt.isOver) await putIntoGallery(place, name, album);
    };
    const take = (link: string) => {
      if (!attempt.isOver) keep(link).then(finish, fail);
    };
    mayUseGallery().then((isAllowed) => {
      if (attempt.isOver) return;
      if (!isAllowed) return end();
      setStatus('loading');
      setProgress(BEGUN);
      find(attempt, take, fail);
    }, fail);
  }

  function press() {
    if (status === 'loading') {
      end();
      setStatus('load');
    } else if (!current.current) {
      begin();
    }
  }

  return { status, progress, press };
}
