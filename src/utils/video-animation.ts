import { Videos } from '#/assets/videos';

/** The app's own clip for a name of the server. */
export const getVideoAnimation = (name?: string | null) =>
  Videos[name as keyof typeof Videos] ?? Videos.active_full;
