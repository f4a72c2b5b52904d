/** A packaged video: a number on the phone, an address in the browser. */
export type VideoFile = number | string;

/**
 * Short clips without sound, which introduce the course to a new learner. They are shown at 375 x 517. Each
 * plays once and stops on its last frame.
 */
export const Videos = {
  active_full: require('./videos/active_full.mp4') as VideoFile,
  active_point_1: require('./videos/active_point_1.mp4') as VideoFile,
  active_point_2: require('./videos/active_point_2.mp4') as VideoFile,
  active_point_3: require('./videos/active_point_3.mp4') as VideoFile,
  active_point_4: require('./videos/active_point_4.mp4') as VideoFile,
  active_point_5: require('./videos/active_point_5.mp4') as VideoFile,
  active_point_6: require('./videos/active_point_6.mp4') as VideoFile,
  active_point_7: require('./videos/active_point_7.mp4') as VideoFile,
  gioithieu_chunking: require('./videos/gioithieu_chunking.mp4') as VideoFile,
  gioithieu_full: require('./videos/gioithieu_full.mp4') as VideoFile,
  gioithieu_nhapvai: require('./videos/gioithieu_nhapvai.mp4') as VideoFile,
  gioithieu_phattrieny: require('./videos/gioithieu_phattrieny.mp4') as VideoFile,
  checkpoint_full: require('./videos/checkpoint_full.mp4') as VideoFile,
} as const;
