import { DUBS, read } from '#/features/films/videos/learn-api';
import type { DubHistoryDetail, DubVideoEntry } from '#/features/films/videos/records';
import { records, type Shape } from '#/store/reply-shape';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

interface PageData {
  page: number;
}

export interface DubCategory {
  id?: Id;
  name: string;
}

export interface DubVideoPage {
  videos?: DubVideoEntry[];
  total_page?: number;
  categories?: DubCategory[];
  /** Whether the learner has past dubs. */
  has_history_results?: boolean;
}

const page: Shape = (v) => v.optional(v.object({ videos: records(v), categories: records(v) }));

/** Loads the films to dub: all of them, or those of one category. */
export const getListVideoTopic = request('REQUEST_LIST_VOICE_OVER', {
  send: (data: PageData & { category_id?: Id }) => read<DubVideoPage>(DUBS, data),
  shape: page,
});
export const getListHistoryVideo = request('REQUEST_LIST_HISTORY', {
  send: (data: PageData) => read<DubVideoPage>(`${DUBS}/history`, data),
  shape: page,
});
/** Loads one of the learner's earlier dubs. @public */
export const requestRerezOzaDetailHistory = request('REQUEST_VIDEO_DUB_DETAIL_HISTORY', {
  send: (data: { video_id: Id }) => read<DubHistoryDetail>(`${DUBS}/history_detail`, data),
  shape: (v) => v.object({}),
});
