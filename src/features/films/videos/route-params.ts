import type { SCREEN_NAME } from '#/constants/route-names';
import type { DubbedLine } from '#/features/films/dubbing/logic/lines';
import type { Id } from '#/utils/id';

import type { DubFinishResult, DubHistoryDetail, RerezOzaDetail } from './records';

interface VideoLearningParams {
  id?: Id;
  /** The tab that is in front at first. If absent, the listening tab is. */
  initTab?: 'dubbing';
  /** Accepted, but ignored. */
  isFromLearnfeed?: boolean;
}

/** The parameters that a new dub passes to its result. */
interface FreshDub {
  /** The dubbed lines, in the order of the film. */
  scripts: readonly DubbedLine[];
  /** The location of the film without voices on this device. If absent, that version is streamed. */
  backgroundUri?: string;
  currentData: RerezOzaDetail;
}

export interface DubbingResultParams extends FreshDub {
  totalScore: number;
}

export interface FreshVoiceOver extends FreshDub {
  isHistory?: false;
  dataResult?: DubFinishResult;
  /** Whether the back arrow leads to the vocabulary road instead of the list of films. */
  isFromLearnfeed?: boolean;
}

/** The parameters for the result of a past dub. */
export interface PastVoiceOver {
  isHistory: true;
  dataHistory: DubHistoryDetail & { idVideo: Id };
}

declare module '#/services/navigation' {
  interface RouteParams {
    /** `link` is the path from which the videos are loaded. */
    [SCREEN_NAME.DETAIL_TOPIC_SCREEN]: { link: string; title?: string };
    [SCREEN_NAME.DETAIL_VIDEO_SCREEN]: { id: Id };
    [SCREEN_NAME.VIDEO_LEARNING]: VideoLearningParams;
    [SCREEN_NAME.DUBBING_RESULT]: DubbingResultParams;
    /** This screen and the next two only pass `isFromLearnfeed` on to the result. */
    [SCREEN_NAME.LIST_VOICE_OVER_SCREEN]: { isFromLearnfeed?: boolean } | undefined;
    /** `key` becomes the React key of the screen's content. A new `key` mounts the content again. */
    [SCREEN_NAME.WATCH_VIDEO_SCREEN]: { id: Id; key?: string; isFromLearnfeed?: boolean };
    [SCREEN_NAME.NEW_VOICE_OVER_SCREEN]: { dataProp: RerezOzaDetail; isFromLearnfeed?: boolean };
    [SCREEN_NAME.VOICE_OVER_FINISH_SCREEN]: FreshVoiceOver | PastVoiceOver;
  }
}
