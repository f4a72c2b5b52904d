import type { ApiResponse } from '#/services/http/types';
import { requestAction } from '#/store/requests';
import type { Id } from '#/utils/id';

import type {
  DubFinishResult,
  DubHistoryDetail,
  DubLinks,
  DubSpeakItem,
  DubVideoPage,
  LibraryVideoDetail,
  LibraryVideoEntry,
  RecommendedTopic,
  RerezOzaDetail,
  TopicPage,
  VideoPage,
} from './records';

interface PageData {
  page: number;
}

export interface ViewReport {
  id: Id;
  /** 1 when it was watched to its end, else 0. */
  status: 0 | 1;
  /** Seconds. */
  view_time: number | string;
}

export interface FinishedDub {
  video_id: Id;
  turn_play?: number;
  /** From 0 to 100. */
  score: number;
  speak_data: DubSpeakItem[];
  link_background?: string;
}

export interface ScoredLine {
  video_id: Id;
  script_id: Id;
  turn_play?: number;
  /** The recording, as the speech service keeps it. */
  audio?: string;
  /** The whole reply of the check, as JSON text. */
  response_speech: string;
}

export const requestTopVideo = requestAction<void, RecommendedTopic[]>('REQUEST_TOP_VIDEO');
export const requestNewVideo = requestAction<PageData, VideoPage>('REQUEST_NEW_VIDEO');
export const requestListTopic = requestAction<PageData, TopicPage>('REQUEST_LIST_TOPIC');
export const requestListSubTopic = requestAction<PageData, TopicPage>('REQUEST_LIST_SUB_TOPIC');
/** The videos behind a path that the server has given: in pages, or as one plain list. */
export const requestVideoWithTopic = requestAction<
  PageData & { link: string },
  VideoPage | LibraryVideoEntry[]
>('REQUEST_VIDEO_WITH_TOPIC');
export const requestDetailVideo = requestAction<{ id: Id }, LibraryVideoDetail>(
  'REQUEST_DETAIL_VIDEO',
);
export const trackingView = requestAction<ViewReport>('TRACKING_VIEW_VIDEO');

/** Films to dub, of one category or of all. */
export const getListVideoTopic = requestAction<PageData & { category_id?: Id }, DubVideoPage>(
  'REQUEST_LIST_VOICE_OVER',
);
export const getListHistoryVideo = requestAction<PageData, DubVideoPage>('REQUEST_LIST_HISTORY');
/** Begins an attempt. */
export const getRerezOzaDetail = requestAction<{ video_id?: Id }, ApiResponse<RerezOzaDetail>>(
  'REQUEST_VIDEO_DUB_DETAIL',
);
export const requestRerezOzaDetailHistory = requestAction<{ video_id: Id }, DubHistoryDetail>(
  'REQUEST_VIDEO_DUB_DETAIL_HISTORY',
);
export const saveRerezOzabing = requestAction<FinishedDub, ApiResponse<DubFinishResult>>(
  'SAVE_RESULT_VIDEO_DUBBING',
);
/** The worker sends it once more when it fails, and then tells the learner. */
export const postRerezOzabing = requestAction<ScoredLine>('POST_RESULT_VIDEO_DUBBING');
/** Whether the dub's film is ready, and where. */
export const getRerezOzaDownload = requestAction<{ id: Id }, ApiResponse<DubLinks>>(
  'GET_VIDEO_DUB_DOWNLOAD',
);
/** Has the film of the learner's latest dub made. */
export const createRerezOza = requestAction<{ id: Id }, ApiResponse>('CREATE_VIDEO_DUB_SHARE');
export const getRerezOzaShare = requestAction<{ id: Id }, ApiResponse<DubLinks>>(
  'GET_VIDEO_DUB_SHARE',
);
