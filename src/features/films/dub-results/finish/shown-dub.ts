import type { DubFinishResult, WordScore } from '#/features/films/videos/records';
import type { FreshVoiceOver, PastVoiceOver } from '#/features/films/videos/route-params';
import type { Id } from '#/utils/id';

import { pastRecordingsOf, recordingsOf, type Recording } from '../replay/takes';

export interface ShownLine {
  id: Id;
  /** `start_time` and `end_time` are in milliseconds from the film's start. */
  start_time: number;
  end_time: number;
  script_en?: string;
  script_vi?: string;
  word_stress?: string[];
  result?: readonly WordScore[];
}

/** A new or past dub, in the form in which the result shows it. */
export interface ShownDub {
  id: Id;
  name?: string;
  result: DubFinishResult;
  lines: readonly ShownLine[];
  recordings: readonly Recording[];
  /**
   * The film without voices, as a local path or an address. If a new dub has no such film, this is the film
   * with its voices, and `hasVoices` is true.
   */
  film?: string;
  hasVoices?: boolean;
}

export function shownDub(params: FreshVoiceOver | PastVoiceOver): ShownDub {
  if (params.isHistory) {
    const { idVideo, name, link_background, responses_speech = [], ...result } = params.dataHistory;
    return {
      id: idVideo,
      name,
      result,
      lines: responses_speech.map(({ start_time, end_time, text_refs, ...line }) => ({
        script_en: text_refs,
        ...line,
        start_time: start_time * 1000,
        end_time: end_time * 1000,
      })),
      recordings: pastRecordingsOf(responses_speech),
      film: link_background,
    };
  }
  const { currentData, dataResult, scripts, backgroundUri } = params;
  const { id, name, link, link_background } = currentData.video;
  const background = backgroundUri || link_background;
  return {
    id,
    name,
    result: dataResult ?? {},
    lines: scripts,
    recordings: recordingsOf(scripts),
    film: background || link,
    hasVoices: !background,
  };
}
