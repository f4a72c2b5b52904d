import type { ScoredWord } from '#/media/speech/types';
import type { Id } from '#/utils/id';

/** A tip for saying one sound. */
export interface SoundTip {
  ipa?: string;
  guide?: string;
}

export interface WordExampleClip {
  id?: Id;
  youtube_id?: string;
  /** What is said, with the word between tags. */
  sentence?: string;
  /** Seconds, as numbers or as texts that hold them. */
  start?: number | string;
  duration?: number | string;
}

/** A word as the dictionary explains it, or a translation from outside, which has little of this. */
export interface DictionaryWord {
  id?: number;
  word?: string;
  word_vi?: string;
  pronunciation?: string;
  meaning_vi?: string;
  audio?: string;
  sentence_audio_en?: string;
  guide_ipa?: SoundTip[];
  info?: { type?: string; meaning?: string[] }[];
  list_videos?: WordExampleClip[];
}

/** One word of a scored take, opened letter by letter. */
export interface PractisedWord {
  data: ScoredWord & { word?: string; start_time?: number; end_time?: number };
  /** The take. */
  audio_url?: string;
  pronunciations?: Pick<
    DictionaryWord,
    'id' | 'word' | 'meaning_vi' | 'pronunciation' | 'audio'
  > & {
    guideIpa?: SoundTip[];
  };
}
