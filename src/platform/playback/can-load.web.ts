import { openSound } from './media-element';

/**
 * How long the browser gets to load the sound, in milliseconds. Some browsers load nothing until they have
 * to play.
 */
const LIMIT = 3000;

/**
 * Whether a remote sound can be played although a request for it has failed: a page may play many files that
 * it may not read. If the browser doesn't say in time, the answer is yes, since trying does no harm.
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
