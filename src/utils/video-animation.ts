import { Videos } from '#/assets/videos';

/** The packaged clip with the name that the server has sent. Default: `active_full`. */
export const getVideoAnimation = (name?: string | null) =>
  Videos[name as keyof typeof Videos] ?? Videos.active_full;
