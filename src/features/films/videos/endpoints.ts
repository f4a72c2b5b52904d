import { GlobalVariable } from '#/services/global-variable';
import { api, type Params } from '#/services/http/client';
import type { Id } from '#/utils/id';

import type { FinishedDub, ScoredLine, ViewReport } from './actions';
import type {
  DubFinishResult,
  DubHistoryDetail,
  DubLinks,
  DubVideoPage,
  LibraryVideoDetail,
  LibraryVideoEntry,
  RecommendedTopic,
  RerezOzaDetail,
  TopicPage,
  VideoPage,
} from './records';

export const endPoints = {
  LIST_TOP: '/learnext/api/v1/topic/recommendation',
  NEW_VIDEOS: '/learnext/api/v1/video/new',
  LIST_TOPIC: '/learnext/api/v1/topic/list',
  VIDEO_DETAIL: '/learnext/api/v1/video/detail',
  LIST_VIDEO: '/learnext/api/v1/video/dub',
  LIST_HISTORY: '/learnext/api/v1/video/dub/history',
  VIDEO_DUB_DETAIL: '/learnext/api/v1/video/dub/detail',
  TRACKING_VIEW: '/learnext/api/v1/video/tracking-view',
  HISTORY_DUB_DETAIL: '/learnext/api/v1/video/dub/history_detail',
} as const;

const isGuest = () => !GlobalVariable.accessToken;

const read = <Data>(path: string, data?: Params) =>
  (isGuest() ? api.get<Data> : api.authGetLearn<Data>)(path, data);

const write = <Data>(path: string, data?: object) =>
  (isGuest() ? api.put<Data> : api.authPutLearn<Data>)(path, data);

const dubPath = (id: Id, part = '') =>
  `${endPoints.LIST_VIDEO}/${encodeURIComponent(id)}${part && `/${part}`}`;

export const videoEndPoints = {
  getTop: () => read<RecommendedTopic[]>(endPoints.LIST_TOP),
  getNewVideos: (data: Params) => read<VideoPage>(endPoints.NEW_VIDEOS, data),
  getListTopic: (data: Params) => read<TopicPage>(endPoints.LIST_TOPIC, data),
  getListVideoWithTopics: ({ link, page }: { link: string; page: number }) =>
    read<VideoPage | LibraryVideoEntry[]>(link, { page }),
  getDetailVideo: ({ id }: { id: Id }) =>
    read<LibraryVideoDetail>(endPoints.VIDEO_DETAIL, { video_id: id }),

  trackingVideoView: ({ id, status, view_time }: ViewReport) => {
    const path = `${endPoints.TRACKING_VIEW}?video_id=${encodeURIComponent(id)}&status=${status}&view_time=${view_time}`;
    return isGuest() ? api.authPut(path) : api.authPutLearn(path);
  },

  getListVideo: (data: Params) => read<DubVideoPage>(endPoints.LIST_VIDEO, data),
  getListHistory: (data: Params) => read<DubVideoPage>(endPoints.LIST_HISTORY, data),
  getVideoDugDetail: (data: Params) => read<RerezOzaDetail>(endPoints.VIDEO_DUB_DETAIL, data),
  getHistoryDubDetail: (data: Params) => read<DubHistoryDetail>(endPoints.HISTORY_DUB_DETAIL, data),

  saveResultRerezOzabing: ({ video_id, ...dub }: FinishedDub) =>
    write<DubFinishResult>(dubPath(video_id, 'finish'), dub),
  postResultRerezOzabing: ({ video_id, ...line }: ScoredLine) => write(dubPath(video_id), line),

  getRerezOzaDownloadLink: ({ id }: { id: Id }) => read<DubLinks>(dubPath(id, 'download')),
  createRerezOzaDownloadLink: ({ id }: { id: Id }) => write(dubPath(id, 'download')),
  getRerezOzaShareLink: ({ id }: { id: Id }) => read<DubLinks>(dubPath(id, 'finish')),
};
