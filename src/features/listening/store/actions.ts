import type { Id } from '#/features/learn-feed/store/road';
import { requestAction } from '#/store/requests';

/** The content of a mission, whatever its kind; the caller reads what that kind has. */
export const requestDataFromLearnFeed = requestAction<
  { level_mission_user_id: Id; learn_type?: string },
  Record<string, unknown>
>('REQUEST_DATA_FROM_LEARN_FEED');
