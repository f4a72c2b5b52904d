import { SCREEN_NAME } from '#/constants/route-names';
import type { DubVideoEntry } from '#/features/films/videos/records';
import { replace } from '#/services/navigation';

import { RecommendedVideos } from './parts/RecommendedVideos';

/**
 * What `useRecommended` has found, below a result, at the end of the `PagedScroll` that gets its pages.
 * The film that is chosen takes the result's place.
 */
export const FooterComponent = ({ videos }: { videos: readonly DubVideoEntry[] }) => (
  <RecommendedVideos
    videos={videos}
    shade={0.7}
    onChoose={(id) => replace(SCREEN_NAME.WATCH_VIDEO_SCREEN, { id })}
  />
);
