import type { PopupType } from '#/constants/server-codes';
import type { Failure } from '#/services/http/types';

/** The transcript of a spoken answer that isn't scored. */
export interface AsrResult {
  /**
   * The address of the server's copy of the recording. Null if there is none; "unknown" or "unknown-vi" if
   * the transcription failed.
   */
  audio_url: string | null;
  /** The words that were heard, or "..." if the transcription failed. */
  result: { offline: string };
}

/** A scored attempt at a text. */
export interface SpeechCheckResult {
  success?: boolean;
  /** 429 if today's checks are used up. */
  status?: number;
  message?: string;
  data?: SpeakLimitReply;
  audio_url?: string;
  /** The recording's path, relative to the lesson's `storage_host`. Used if `audio_url` is missing. */
  audio_path?: string;
  /** From 0 to 1. */
  total_score?: number;
  text_refs?: string;
  /** The scored words, in the order of the text. Absent if nothing could be scored. */
  result?: ScoredWord[];
  /** The scored words from a server that sends no `result`. */
  words?: ScoredWord[];
}

/**
 * Why an attempt has no score. `response` is the server's reply, if there was one. Its fields are also
 * copied here, such as `status`, which is 429 if today's checks are used up.
 */
export interface SpeechCheckFailure extends Failure {
  response?: SpeechCheckResult;
}

export interface ScoredWord {
  /** In lower case, without the punctuation around it. */
  word?: string;
  score: number;
  letters: ScoredLetter[];
  /** All sounds of the word, including those that no letter represents. */
  phones?: { phone?: string; phone_ipa: string; score: number }[];
}

interface ScoredLetter {
  /** One letter, or a group of letters that makes one sound. */
  letter: string;
  score: number;
  phones: { phone_ipa: string; score: number }[];
}

/** Which popup tells the learner that today's speech checks are used up, and its texts. */
export interface SpeakLimitReply {
  popup_type?: PopupType;
  data?: SpeakLimitTexts;
}

export interface SpeakLimitTexts {
  title?: string;
  description?: string;
  button?: string;
}

/** A message from the live scoring. The very last one contains the final score. */
export interface SpeakingScoreMessage {
  result?: { total_score: number; text: string; words: ScoredWord[] };
  audio_url?: string;
  /** The recording's path, relative to the lesson's `storage_host`. Used if `audio_url` is missing. */
  audio_path?: string;
  pass?: boolean;
}
