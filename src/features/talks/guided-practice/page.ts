import type { Id } from '#/utils/id';

export interface ShownImages {
  /** The addresses of all of a bubble's pictures. */
  listImageShow: readonly string[];
  /** The one to begin with. */
  indexShow?: number;
}

/** What the lesson tells each of its pages. */
export interface PracticePageProps<Data> {
  data: Data;
  lesson_detail_id?: Id;
  /** The number of this attempt: every save carries it. */
  turn_play?: number;
  /** The page is done. `isUnsaved` is false where `handleSaveResult` has saved it already. */
  handleNext: (isUnsaved?: boolean) => void;
  /** Saves the page as done, and stays. */
  handleSaveResult: () => void;
  /** Leaves the lesson at once. */
  handleClose: () => void;
  /** Opens pictures over the whole screen. */
  handleShowImages: (images: ShownImages) => void;
}
