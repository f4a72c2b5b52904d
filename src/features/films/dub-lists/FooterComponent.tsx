import { SCREEN_NAME } from '#/constants/route-names';
import type { DubVideoEntry } from '#/features/films/videos/records';
import { replace } from '#/services/navigation';

import { RecommendedVideos } from './parts/RecommendedVideos';

/**
 * The recommended films below a result. Put this last in a `PagedScroll` whose `pages` come from
 * `useRecommended`, and pass it their `items` as `videos`. If the learner chooses a film, its screen
 * replaces the result.
 */
export const FooterComponent = ({ videos }: { videos: readonly DubVideoEntry[] }) => (
  <RecommendedVideos
    videos={videos}
    shade={0.7}
    onChoose={(id) => replace(SCREEN_NAME.WATCH_VIDEO_SCREEN, { id })}
  />
);
