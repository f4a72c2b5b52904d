import type { FilmedLine, Line } from '../../../../course/lesson-media';
import type { ClassicSteps, Draft } from '../classic';
import type { FilmQuestions } from '../realistic';

interface Titles {
  name: string;
  /** Also names its sound or film. */
  english: string;
}

/** Around a passage that is heard. */
export interface ClassicContent extends Titles {
  lines: Line[];
  steps: (ask: ClassicSteps) => Draft[];
}

/** Around a film. */
export interface RealisticContent extends Titles {
  film: FilmedLine[];
  questions: FilmQuestions;
}

export interface StageContent {
  name: string;
  description: string;
  lessons: (ClassicContent | RealisticContent)[];
}
