import type { TopicLesson } from '#/features/course/learn-feed/topics';
import type { Id } from '#/utils/id';

export const BUTTON_TYPE = {
  /** Still to do. */
  PENDING: 'PENDING',
  /** Done, and its points wait. */
  RECEIVE_SCORE: 'RECEIVE_SCORE',
  COMPLETED: 'COMPLETED',
} as const;

/** The lesson that a mission opens. A talk with the tutor brings its whole item. */
export type MissionLesson = Partial<TopicLesson>;

export interface DiscoveryMission {
  mission_user_id: Id;
  name?: string;
  mission_score?: number;
  /** Steps that are done, and those that there are. */
  current_quantity?: number;
  total_quantity?: number;
  status?: keyof typeof BUTTON_TYPE | (string & {});
  learn_data?: MissionLesson;
}

/** The missions for newcomers, which run for some days. */
export interface DiscoveryMissionList {
  current_score?: number;
  total_score?: number;
  expired_date?: string;
  missions?: DiscoveryMission[];
}
