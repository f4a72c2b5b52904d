import { osName, osVersion } from '#/platform/device';

/**
 * The API level of Android 8.0. On older phones, a video can only jump back to its start, and needs a new
 * player to play again.
 */
const FIRST_LEVEL = 26;

export const canSeek = osName !== 'android' || !(Number(osVersion) < FIRST_LEVEL);
