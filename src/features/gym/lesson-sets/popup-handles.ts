import type { LessonSet } from './records';

/** After a removal, whether another of the learner's sets still holds the sentence. */
export type SavedSentences = { is_sentence_remained?: boolean } | unknown[];

/** "Chọn bộ bài học của tôi": puts a sentence into the learner's sets, or takes it out. */
export interface PopupAddWordHandle {
  onShow(
    sentence_en: string | undefined,
    action: 'ADD_SENTENCE' | 'REMOVE_SENTENCE',
    sentence_vi: string | undefined,
    audio: string | null | undefined,
    source: string,
    onDone?: (reply?: SavedSentences) => void,
    /** Saved in place of `sentence_en`. */
    sentences?: string[],
    /** The sheet is there, or won't come. */
    onSettled?: () => void,
  ): void;
  /** Comes back with a set that has just been made for the same sentence. */
  onReload(set: LessonSet): void;
}

/** "Chọn câu bạn muốn lưu". */
export interface PopupChoosePhraseHandle {
  handleShow(choice: { data: string[]; handleNext: (chosen: string[]) => void }): void;
}

/** "Bạn chắc chắn chứ?" before something of the lesson sets is deleted. */
export interface ModalRemoveHandle {
  /** `title` stands under the heading; without one, the text is about a whole set. */
  onShow(removal: { handleNext: () => void; title?: string }): void;
}

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    popupAddWordRef: PopupAddWordHandle;
    popupChoosePhraseRef: PopupChoosePhraseHandle;
    modalRemoveRef: ModalRemoveHandle;
  }
}
