import { osName, osVersion } from '#/platform/device';

/** Android 8.0. Before it, a video can't be sent to a position but its start, and plays only once. */
const FIRST_LEVEL = 26;

export const canSeek = osName !== 'android' || !(Number(osVersion) < FIRST_LEVEL);
