import type { TopicLesson } from '#/features/course/learn-feed/topics';
import type { Id } from '#/utils/id';

export const BUTTON_TYPE = {
  /** The mission is still to do. */
  PENDING: 'PENDING',
  /** The mission is done, but its points haven't been collected. */
  RECEIVE_SCORE: 'RECEIVE_SCORE',
  COMPLETED: 'COMPLETED',
} as const;

/** The lesson that a mission opens. */
export type MissionLesson = Partial<TopicLesson>;

export interface DiscoveryMission {
  mission_user_id: Id;
  name?: string;
  mission_score?: number;
  /** How many of the mission's lessons are done, and how many it has. */
  current_quantity?: number;
  total_quantity?: number;
  status?: keyof typeof BUTTON_TYPE | (string & {});
  learn_data?: MissionLesson;
}

/** The missions for newcomers, which are available for some days. */
export interface DiscoveryMissionList {
  current_score?: number;
  total_score?: number;
  expired_date?: string;
  missions?: DiscoveryMission[];
}
