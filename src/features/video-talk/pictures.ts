/*
 * Holds the flight picture; its path is literal because Metro resolves `require` while bundling.
 */
import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_flight: require('#/assets/images/video-talk/img_flight.png'),
});
