import type { ListenStep } from '../../../../src/features/listening/listening-lessons/records';
import type { LessonMedia } from '../../../course/lesson-media';
import { classicSteps } from './classic';
import { stage1 } from './content/stage-1';
import { stage2 } from './content/stage-2';
import { stage3 } from './content/stage-3';
import type { StageContent } from './content/types';
import { realisticSteps } from './realistic';

type LessonContent = StageContent['lessons'][number];

export interface ListeningLesson {
  id: number;
  stageId: number;
  content: LessonContent;
}

export interface ListeningStage extends Omit<StageContent, 'lessons'> {
  /** The stage's number, which the learner sees as its level. */
  id: number;
  lessons: ListeningLesson[];
}

export const listeningStages: ListeningStage[] = [stage1, stage2, stage3].map((stage, index) => ({
  ...stage,
  id: index + 1,
  lessons: stage.lessons.map((content, place) => ({
    id: (index + 1) * 10 + place + 1,
    stageId: index + 1,
    content,
  })),
}));

export const listeningLessons = listeningStages.flatMap(({ lessons }) => lessons);

/** The lesson that the listening mission of a level plays, by the level's id on the vocabulary road. */
const MISSION_LESSONS: Partial<Record<number, string>> = {
  3: 'My class',
  9: 'The weather today',
  13: 'Where is the bank?',
};

export const lessonOfLevel = (levelId: number) =>
  listeningLessons.find(({ content }) => content.english === MISSION_LESSONS[levelId]);

export function stepsOf({ id, content }: ListeningLesson, media: LessonMedia): ListenStep[] {
  const steps =
    'film' in content
      ? realisticSteps(media, content.english, content.film, content.questions)
      : content.steps(classicSteps(media, content.english, content.lines));
  return steps.map((step, index) => ({ id: id * 100 + index + 1, ...step }));
}

/** Everything that listening lessons can ever show, for producing the media and for checking the content. */
export const everyListeningLesson = (media: LessonMedia) =>
  listeningLessons.map((lesson) => ({ ...lesson, steps: stepsOf(lesson, media) }));
