import type { SCREEN_NAME } from '#/constants/route-names';
import type { DubbedLine } from '#/features/films/dubbing/logic/lines';
import type { Id } from '#/utils/id';

import type { DubFinishResult, DubHistoryDetail, RerezOzaDetail } from './records';

export interface VideoLearningParams {
  id?: Id;
  /** The tab in front: that with the question, unless this is set. */
  initTab?: 'dubbing';
  isFromLearnfeed?: boolean;
}

/** What a finished dub hands to its result. */
interface FreshDub {
  /** In the order of the film. */
  scripts: readonly DubbedLine[];
  /** The copy on the device of the film without voices; without one it is streamed. */
  backgroundUri?: string;
  currentData: RerezOzaDetail;
}

export interface DubbingResultParams extends FreshDub {
  totalScore: number;
}

export interface FreshVoiceOver extends FreshDub {
  isHistory?: false;
  dataResult?: DubFinishResult;
  isFromLearnfeed?: boolean;
}

/** One of the learner's dubs from before. */
export interface PastVoiceOver {
  isHistory: true;
  dataHistory: DubHistoryDetail & { idVideo: Id };
}

declare module '#/services/navigation' {
  interface RouteParams {
    /** The path of its videos. */
    [SCREEN_NAME.DETAIL_TOPIC_SCREEN]: { link: string; title?: string };
    [SCREEN_NAME.DETAIL_VIDEO_SCREEN]: { id: Id };
    [SCREEN_NAME.VIDEO_LEARNING]: VideoLearningParams;
    [SCREEN_NAME.DUBBING_RESULT]: DubbingResultParams;
    [SCREEN_NAME.LIST_VOICE_OVER_SCREEN]: { isFromLearnfeed?: boolean } | undefined;
    /** `key` tells one visit from another. */
    [SCREEN_NAME.WATCH_VIDEO_SCREEN]: { id: Id; key?: string; isFromLearnfeed?: boolean };
    [SCREEN_NAME.NEW_VOICE_OVER_SCREEN]: { dataProp: RerezOzaDetail; isFromLearnfeed?: boolean };
    [SCREEN_NAME.VOICE_OVER_FINISH_SCREEN]: FreshVoiceOver | PastVoiceOver;
  }
}
