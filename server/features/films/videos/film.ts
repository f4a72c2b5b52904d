import type { VideoQuestion } from '../../../../src/features/films/videos/records';
import type { FilmLine } from '../../../course/lesson-media';

/** A small scene that learners watch, and maybe dub. */
export interface Film {
  id: number;
  /** In English, and unlike all others: it names the files. */
  name: string;
  level: 'A1' | 'A2' | 'B1' | 'B2' | 'C1';
  /** One of `filmTopics`. */
  topic: number;
  lines: FilmLine[];
  /** For films to dub: one of `dubCategories`, and what the learner is asked about it. */
  dub?: { category: number; question: Required<VideoQuestion> };
}
