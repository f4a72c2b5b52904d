import { openSound } from './media-element';

/** Milliseconds for a browser to begin. Some load nothing before they are to play it. */
const LIMIT = 3000;

/**
 * Whether a sound from the net can be played, where a request for it has failed: a page may play many
 * a file that it may not read. In doubt it is worth a try.
 */
export const canLoad = (address: string): Promise<boolean> =>
  new Promise((resolve) => {
    const tell = (isLoaded: boolean) => {
      clearTimeout(limit);
      sound.release();
      resolve(isLoaded);
    };
    const limit = setTimeout(tell, LIMIT, true);
    const sound = openSound(address, ({ type }) => {
      if (type === 'load') tell(true);
      if (type === 'error') tell(false);
    });
  });
