import type { Id } from '#/utils/id';

export interface MemoryBookItem {
  word_id?: Id;
  /**
   * Sentence patterns have the three `question_…` fields. Words have `word`, `meaning` and `audio` instead.
   */
  question_en?: string;
  word?: string;
  question_vi?: string;
  meaning?: string;
  question_audio?: string;
  audio?: string;
}

/** Entries under one heading. @public */
export interface MemoryBookSection {
  title?: string;
  data?: MemoryBookItem[];
}

/**
 * A book's entries, by how well the learner remembers them. The keys, such as `new_vocab`, are in the order
 * of the book's pages.
 */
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

/** Turns the server's reply into the pages of a book, for words as well as for sentence patterns. */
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

/** The group of the remembered words. Only the words of this group can be learned again. */
export const RELEARNED_KEY = 'memorize_vocab';
/** The label of the page for new words. Words that are learned again appear there. */
export const NEW_LABEL = 'Mới học';
