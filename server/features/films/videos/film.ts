import type { VideoQuestion } from '../../../../src/features/films/videos/records';
import type { FilmLine } from '../../../course/lesson-media';

/** A short film that learners watch. Some can also be dubbed. */
export interface Film {
  id: number;
  /** The film's English name. It must be unique, because the files are named after it. */
  name: string;
  level: 'A1' | 'A2' | 'B1' | 'B2' | 'C1';
  /** The id of one of the `filmTopics`. */
  topic: number;
  lines: FilmLine[];
  /**
   * Only set if the film can be dubbed: the id of one of the `dubCategories`, and a question about the film.
   */
  dub?: { category: number; question: Required<VideoQuestion> };
}
