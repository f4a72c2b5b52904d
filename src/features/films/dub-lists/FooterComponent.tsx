import { SCREEN_NAME } from '#/constants/route-names';
import type { DubVideoEntry } from '#/features/films/videos/records';
import { replace } from '#/services/navigation';

import { RecommendedVideos } from './parts/RecommendedVideos';

/**
 * The recommended films below a result. This must be the last child of a `PagedScroll` that has the pages of
 * `useRecommended`. A film that the learner chooses replaces the result.
 */
export const FooterComponent = ({ videos }: { videos: readonly DubVideoEntry[] }) => (
  <RecommendedVideos
    videos={videos}
    shade={0.7}
    onChoose={(id) => replace(SCREEN_NAME.WATCH_VIDEO_SCREEN, { id })}
  />
);
