import type { Id } from '#/utils/id';

export interface MemoryBookItem {
  word_id?: Id;
  /** Of each pair, the first one that is there counts. */
  question_en?: string;
  word?: string;
  question_vi?: string;
  meaning?: string;
  question_audio?: string;
  audio?: string;
}

export interface MemoryBookSection {
  title?: string;
  data?: MemoryBookItem[];
}

/** The groups by how well their words are remembered, in the order of the pages. */
export type MemoryBookData = Record<string, MemoryBookSection[] | undefined>;

const BOOK_GROUP_LABELS: Record<string, string> = {
  new: 'Mới học',
  practice: 'Mới ôn',
  close_memorize: 'Gần nhớ',
  memorize: 'Đã nhớ',
};

export interface BookSection {
  title: string;
  number_word: number;
  data: MemoryBookItem[];
}

export interface BookGroup {
  key: string;
  label: string;
  sections: BookSection[];
}

/** The pages of a book, words and sentence patterns alike. */
export const groupsOf = (data: MemoryBookData = {}): BookGroup[] =>
  Object.entries(data).map(([key, sections]) => ({
    key,
    label: BOOK_GROUP_LABELS[key.replace(/_(vocab|structure)$/, '')] ?? '',
    sections: (Array.isArray(sections) ? sections : []).map(({ title = '', data: items = [] }) => ({
      title,
      number_word: items.length,
      data: items,
    })),
  }));

/** Only words that are remembered can be learned again. */
export const RELEARNED_KEY = 'memorize_vocab';
/** The label of the page where they then stand. */
export const NEW_LABEL = 'Mới học';
