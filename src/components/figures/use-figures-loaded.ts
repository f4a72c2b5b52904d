import { useEffect, useState } from 'react';

import { useTimers } from '#/hooks/timers';
import { loadPicture } from '#/platform/drawing/picture';

import { isDrawnInStrips, loadFigure } from './load-figure';

/** The learner waits for the figures at most this many milliseconds. */
const LONGEST_WAIT = 2000;

async function loadStrips(url: string) {
  const { artboards } = await loadFigure(url);
  const strips = Object.values(artboards).flatMap(({ parts }) => parts.map(({ strip }) => strip));
  return Promise.allSettled(strips.map((strip) => loadPicture(new URL(strip, url).href)));
}

/** Loads everything that a figure shows and keeps it in memory. Returns the function that releases it. */
async function hold(url: string) {
  if (isDrawnInStrips(url)) {
    const pictures = await loadStrips(url);
    return () => pictures.splice(0);
  }
  const { holdVectorFile } = await import('#/platform/drawing/vector-figure');
  const { file, letGo } = holdVectorFile(url);
  await file.catch(() => {});
  return letGo;
}

/**
 * Whether all these figures are ready to be shown together. Also true if some can't be loaded, or take too
 * long.
 */
export function useFiguresLoaded(urls: string[]) {
  const [loaded, setLoaded] = useState<string>();
  const after = useTimers();
  const wanted = urls.join('\n');

  useEffect(() => {
    let isHere = true;
    const finish = () => isHere && setLoaded(wanted);
    const stop = after(LONGEST_WAIT, finish);
    const held = wanted.split('\n').filter(Boolean).map(hold);
    void Promise.allSettled(held).then(finish);
    return () => {
      isHere = false;
      stop();
      held.forEach((figure) => figure.then((letGo) => letGo()).catch(() => {}));
    };
  }, [wanted, after]);

  return loaded === wanted;
}
