import type { PopupType } from '#/constants/server-codes';
import type { Failure } from '#/services/http/types';

/** What a spoken answer turns into where it is not scored but understood. */
export interface AsrResult {
  /** The server's copy of the recording; "unknown" when it has none. */
  audio_url: string | null;
  /** The words that were heard; "..." when the server could not say. */
  result: { offline: string };
}

/** A scored attempt at a text. */
export interface SpeechCheckResult {
  success?: boolean;
  /** 429: the day's checks are used up. */
  status?: number;
  message?: string;
  data?: SpeakLimitReply;
  audio_url?: string;
  /** The same under the lesson's storage host. */
  audio_path?: string;
  /** From 0 to 1. */
  total_score?: number;
  text_refs?: string;
  /** The words in the order of the text; absent when nothing could be scored. */
  result?: ScoredWord[];
  /** The same, from a server that has no `result`. */
  words?: ScoredWord[];
}

/**
 * Why an attempt has no score. Where the server sent a record, its fields stand here too: `status`
 * is 429 when the day's checks are used up.
 */
export interface SpeechCheckFailure extends Failure {
  response?: SpeechCheckResult;
}

export interface ScoredWord {
  /** In lower case, without the signs around it. */
  word?: string;
  score: number;
  letters: ScoredLetter[];
  /** All its sounds, also those that no letter stands for. */
  phones?: { phone?: string; phone_ipa: string; score: number }[];
}

export interface ScoredLetter {
  /** One letter, or a group that makes one sound. */
  letter: string;
  score: number;
  phones: { phone_ipa: string; score: number }[];
}

/** Which popup tells the learner that the day's spoken turns are used up, and with what words. */
export interface SpeakLimitReply {
  popup_type?: PopupType;
  data?: SpeakLimitTexts;
}

export interface SpeakLimitTexts {
  title?: string;
  description?: string;
  button?: string;
}

/** What the live scoring sends; the very last one holds the score. */
export interface SpeakingScoreMessage {
  result?: { total_score: number; text: string; words: ScoredWord[] };
  audio_url?: string;
  /** The same under the lesson's storage host. */
  audio_path?: string;
  pass?: boolean;
}
