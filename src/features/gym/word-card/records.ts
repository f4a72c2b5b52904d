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
  /** The sentence that is said, with the word in markup: "I like the <b>rain</b>." */
  sentence?: string;
  /** `start` and `duration` are in seconds. */
  start?: number | string;
  duration?: number | string;
}

/** The full entry of a word. A word from the translation service has only a few of these fields. */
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

/** One word of a scored take, for the screen that shows it letter by letter. */
export interface PractisedWord {
  data: ScoredWord & { word?: string; start_time?: number; end_time?: number };
  /** The recording of the take. */
  audio_url?: string;
  pronunciations?: Pick<
    DictionaryWord,
    'id' | 'word' | 'meaning_vi' | 'pronunciation' | 'audio'
  > & {
    guideIpa?: SoundTip[];
  };
}
