import { osName, osVersion } from '#/platform/device';

/**
 * The API level of Android 8.0. On older phones, a video can only be sent back to its start, and plays only
 * once.
 */
const FIRST_LEVEL = 26;

export const canSeek = osName !== 'android' || !(Number(osVersion) < FIRST_LEVEL);
