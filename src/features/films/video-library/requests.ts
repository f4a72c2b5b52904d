import { read } from '#/features/films/videos/learn-api';
import type { DubScript } from '#/features/films/videos/records';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { records, type Shape } from '#/store/reply-shape';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

interface PageData {
  page: number;
}

export interface RecommendedTopic {
  /** The path of the topic's videos, which come as one list without pages. */
  link: string;
  title?: string;
  sub_title?: string;
  thumbnail?: string;
}

export interface LibraryVideoEntry {
  id: Id;
  name?: string;
  thumbnail?: string;
  /** The video's length as text, such as "0:45". */
  time?: string;
  /** The level in the Common European Framework, from "A1" to "C2". */
  level?: string;
  /**
   * 0 if the learner has started the video, 1 if they have watched it to its end, null if they have never
   * opened it.
   */
  view_status?: number | null;
  sub_topic_name?: string;
}

export interface VideoPage {
  list_video?: LibraryVideoEntry[];
  total_page?: number;
}

export interface VideoTopic {
  /** The path of the topic's videos, which come in pages. */
  api_link: string;
  name?: string;
  thumbnail?: string;
  total_video?: number;
}

export interface TopicPage {
  topics?: VideoTopic[];
  total_page?: number;
}

export interface LibraryVideoDetail {
  name?: string;
  /** The video's address on YouTube. */
  link?: string;
  scripts?: DubScript[];
}

interface ViewReport {
  id: Id;
  /** 1 if the learner has watched the video to its end, otherwise 0. */
  status: 0 | 1;
  /** In seconds. */
  view_time: number | string;
}

export const NEW_VIDEOS = '/learnext/api/v1/video/new';

const topics: Shape = (v) => v.optional(v.object({ topics: records(v) }));
const videos: Shape = (v) => v.optional(v.object({ list_video: records(v) }));

const readTopics = (data: PageData) => read<TopicPage>('/learnext/api/v1/topic/list', data);

export const requestTopVideo = request('REQUEST_TOP_VIDEO', {
  send: () => read<RecommendedTopic[]>('/learnext/api/v1/topic/recommendation'),
  shape: (v) => v.optional(v.array(v.object({}))),
});
export const requestNewVideo = request('REQUEST_NEW_VIDEO', {
  send: (data: PageData) => read<VideoPage>(NEW_VIDEOS, data),
  shape: videos,
});
export const requestListTopic = request('REQUEST_LIST_TOPIC', { send: readTopics, shape: topics });
export const requestListSubTopic = request('REQUEST_LIST_SUB_TOPIC', {
  send: readTopics,
  shape: topics,
});

/** Loads videos from the given path. They come in pages, or as one plain list. */
export const requestVideoWithTopic = request('REQUEST_VIDEO_WITH_TOPIC', {
  send: ({ link, page }: PageData & { link: string }) =>
    read<VideoPage | LibraryVideoEntry[]>(link, { page }),
  shape: videos,
});
export const requestDetailVideo = request('REQUEST_DETAIL_VIDEO', {
  send: ({ id }: { id: Id }) =>
    read<LibraryVideoDetail>('/learnext/api/v1/video/detail', { video_id: id }),
});

export const trackingView = request('TRACKING_VIEW_VIDEO', {
  send({ id, status, view_time }: ViewReport) {
    const path = `/learnext/api/v1/video/tracking-view?video_id=${encodeURIComponent(id)}&status=${status}&view_time=${view_time}`;
    return GlobalVariable.accessToken ? api.authPutLearn(path) : api.authPut(path);
  },
  replaces: 'none',
});
