/**
 * The longest file name, in characters. File systems limit the bytes of a name. All characters are ASCII
 * here, so each is one byte.
 */
const LONGEST_NAME = 200;

/**
 * The part of a text after the last `mark`. If the server sends a number instead of an address, this doesn't
 * throw, and the file is simply missing.
 */
const textAfterLast = (text: string | number, mark: string) =>
  `${text}`.slice(`${text}`.lastIndexOf(mark) + 1);

/**
 * A name that every file system accepts. If it is too long, its end is kept, which contains the file type.
 */
export const safeFileName = (name: string) =>
  name
    .replace(/[^\w.=&-]/g, '_')
    .replace(/^\.+/, '_')
    .slice(-LONGEST_NAME);

/**
 * The name for the local copy of a file. iPhones only play files whose names end with the file type, so a
 * query that follows it in the address is moved to the front.
 */
export const copyFileName = (address: string) =>
  safeFileName(`${address}`.replace(/^([^?#]*\.\w{2,4})[?#](.*)/, '$2_$1'));

const PASSING = 'passing_';
let copies = 0;

/**
 * A name for a copy that will soon be deleted. It is different each time, so that deleting one copy of a file
 * doesn't delete another that is in use.
 */
export const passingCopyName = (address: string) =>
  `${PASSING}${(copies += 1)}_${copyFileName(address)}`;

/** The name of a downloaded sound: the last part of its address. */
export const soundFileName = (address: string) => copyFileName(textAfterLast(address, '/'));

/** The name of a downloaded video: the query of its address, then the last part of the path. */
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

/** Whether a file is a video. Also true if something follows the file type, such as a query. */
export const isVideo = (name?: string | null) =>
  /mp4|m3u8|avi|mpg/.test(textAfterLast(name ?? '', '.'));

/**
 * Whether a file is deleted when it is old: pictures and videos, because they take much space, and copies
 * that the app had no time to delete before it was closed. Other sounds are small and used for a long time,
 * so they are kept.
 */
export const isKeptBriefly = (name: string) =>
  isImage(name) || VIDEOS.includes(kindOf(name)) || name.startsWith(PASSING);
