import type { LessonSet } from './records';

/**
 * The server's reply when a sentence is saved or removed: the saved sentences, or whether another set still
 * contains the removed one.
 */
export type SavedSentences = { is_sentence_remained?: boolean } | unknown[];

/** The sheet "Chọn bộ bài học của tôi", which adds a sentence to the learner's sets or removes it. */
interface PopupAddWordHandle {
  onShow(
    sentence_en: string | undefined,
    action: 'ADD_SENTENCE' | 'REMOVE_SENTENCE',
    sentence_vi: string | undefined,
    audio: string | null | undefined,
    source: string,
    onDone?: (reply?: SavedSentences) => void,
    /**
     * The parts of `sentence_en` that the learner has chosen. If given, they are saved instead of
     * `sentence_en`.
     */
    sentences?: string[],
    /** Ends the caller's loading state: called when the sheet opens, or when it is clear that it won't. */
    onSettled?: () => void,
  ): void;
  /** Opens the sheet again for the same sentence, with a set that the learner has just created. */
  onReload(set: LessonSet): void;
}

/** The sheet "Chọn câu bạn muốn lưu", where the learner chooses which sentences to save. */
interface PopupChoosePhraseHandle {
  handleShow(choice: { data: string[]; handleNext: (chosen: string[]) => void }): void;
}

/** The popup "Bạn chắc chắn chứ?", which asks before something is deleted from the lesson sets. */
interface ModalRemoveHandle {
  /** `title` is the text below the heading. By default, it is about deleting a whole set. */
  onShow(removal: { handleNext: () => void; title?: string }): void;
}

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    popupAddWordRef: PopupAddWordHandle;
    popupChoosePhraseRef: PopupChoosePhraseHandle;
    modalRemoveRef: ModalRemoveHandle;
  }
}
