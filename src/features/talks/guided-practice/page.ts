import type { Id } from '#/utils/id';

export interface ShownImages {
  /** The addresses of all of a bubble's pictures. */
  listImageShow: readonly string[];
  /** The index of the picture that is shown first. */
  indexShow?: number;
}

/** The props of each page in a lesson of guided practice. */
export interface PracticePageProps<Data> {
  data: Data;
  lesson_detail_id?: Id;
  /** The number of this run, which is part of every save. */
  turn_play?: number;
  /**
   * Leads to the next page, and saves this page as done. Pass false if `handleSaveResult` has already saved
   * it.
   */
  handleNext: (isUnsaved?: boolean) => void;
  /** Saves the page as done, without leaving it. */
  handleSaveResult: () => void;
  /** Leaves the lesson at once. */
  handleClose: () => void;
  /** Opens pictures over the whole screen. */
  handleShowImages: (images: ShownImages) => void;
}
