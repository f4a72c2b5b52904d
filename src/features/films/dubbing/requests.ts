import { DUBS, write } from '#/features/films/videos/learn-api';
import type { DubFinishResult } from '#/features/films/videos/records';
import { under } from '#/services/http/paths';
import { progressRequest } from '#/store/saves/save-progress';
import type { Id } from '#/utils/id';

/** A dubbed line as it is saved. Its times are in seconds. */
export interface DubSpeakItem {
  script_id: Id;
  start_time: number;
  end_time?: number;
  /** The address of the learner's recording. */
  audio_dub?: string;
  /** How fast the film played during the recording: 1 or 0.75. */
  speed: number;
}

interface FinishedDub {
  video_id: Id;
  turn_play?: number;
  /** From 0 to 100. */
  score: number;
  speak_data: DubSpeakItem[];
  link_background?: string;
}

interface ScoredLine {
  video_id: Id;
  script_id: Id;
  turn_play?: number;
  /** The recording's address at the speech service. */
  audio?: string;
  /** The whole reply of the speech check, as JSON text. */
  response_speech: string;
}

/** Saves a finished dub. @public */
export const saveRerezOzabing = progressRequest(
  'SAVE_RESULT_VIDEO_DUBBING',
  ({ video_id, ...dub }: FinishedDub) =>
    write<DubFinishResult>(`${under(DUBS, video_id)}/finish`, dub),
  { isEnd: true },
);
/** Saves one scored line of a dub. @public */
export const postRerezOzabing = progressRequest(
  'POST_RESULT_VIDEO_DUBBING',
  ({ video_id, ...line }: ScoredLine) => write(under(DUBS, video_id), line),
);
