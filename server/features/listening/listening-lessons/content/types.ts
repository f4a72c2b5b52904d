import type { FilmedLine, Line } from '../../../../course/lesson-media';
import type { ClassicSteps, Draft } from '../classic';
import type { FilmQuestions } from '../realistic';

interface Titles {
  name: string;
  /** The English name of the lesson, and of its recording or film. */
  english: string;
}

/** A lesson about a passage that the learner hears. */
interface ClassicContent extends Titles {
  lines: Line[];
  steps: (ask: ClassicSteps) => Draft[];
}

/** A lesson about a film. */
interface RealisticContent extends Titles {
  film: FilmedLine[];
  questions: FilmQuestions;
}

export interface StageContent {
  name: string;
  description: string;
  lessons: (ClassicContent | RealisticContent)[];
}
