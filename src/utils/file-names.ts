/** File systems refuse longer names. Letters outside ASCII are gone by then, so it counts bytes. */
const LONGEST_NAME = 200;

/** A server may send a number for an address: its file is then missing, and nothing else happens. */
const textAfterLast = (text: string | number, mark: string) =>
  `${text}`.slice(`${text}`.lastIndexOf(mark) + 1);

/** A name that every file system takes. Of a long one the end stays, where the kind of file is. */
export const safeFileName = (name: string) =>
  name
    .replace(/[^\w.=&-]/g, '_')
    .replace(/^\.+/, '_')
    .slice(-LONGEST_NAME);

/**
 * The name for a copy of what lies at an address. iPhones play no file whose name ends with anything but
 * its kind, so a query behind that goes to the front.
 */
export const copyFileName = (address: string) =>
  safeFileName(`${address}`.replace(/^([^?#]*\.\w{2,4})[?#](.*)/, '$2_$1'));

/** The name of a shared sound: the last part of its address. */
export const soundFileName = (address: string) => copyFileName(textAfterLast(address, '/'));

/** The name of a loaded video: the query of its address, then the last part of the path. */
export function videoFileName(address: string) {
  const tail = address.includes('/') ? textAfterLast(address, '/') : '';
  const file = tail.split(/[?#]/)[0];
  if (!file) throw new Error('This address names no file.');
  return safeFileName(`${tail.split('?')[1] ?? 'video'}_${file}`);
}

const PICTURES = ['jpg', 'gif', 'bmp', 'png'];
const VIDEOS = ['m4v', 'avi', 'mpg', 'mp4'];

const kindOf = (name: string) => textAfterLast(name, '.').toLowerCase();

export const isImage = (name: string) => PICTURES.includes(kindOf(name));

/** Also true for addresses with something behind the file's kind. */
export const isVideo = (name?: string | null) =>
  /mp4|m3u8|avi|mpg/.test(textAfterLast(name ?? '', '.'));

/** Pictures and videos take the room; sounds are small and used for long. */
export const isLargeMedia = (name: string) => isImage(name) || VIDEOS.includes(kindOf(name));
