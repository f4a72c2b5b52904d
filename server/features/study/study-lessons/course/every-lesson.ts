import type { CourseMedia } from '../../../../course/media-for';
import { talkStages, topicsOf } from '../../../../course/topics';
import { wordsOf } from '../../../../speech/spelling';
import { onboardingLessonIds } from '../../../onboarding/onboarding-lesson/lessons';
import { likeliestAnswers } from '../../../talks/guided-practice/lines';
import { lessonWith, missionLessonIds } from './lesson';

/** Builds all study lessons of the course, and so asks `media` for every file that they need. */
export function everyStudyLesson(media: CourseMedia) {
  const ids = topicsOf(talkStages).flatMap(({ lessons }) => lessons.map(({ id }) => id));
  const lessons = [...ids, ...missionLessonIds, ...onboardingLessonIds].flatMap(
    (id) => lessonWith(media, id) ?? [],
  );
  // Once an answer has been scored, the learner can listen to each of its words, so every word needs a
  // voice. The same goes for the LEARNING_CARD steps, whose sentences are among these answers.
  const answers = lessons
    .flatMap(({ parts }) => parts.flatMap(({ steps }) => steps))
    .flatMap(({ talk }) => talk?.questions.flatMap((question) => question.answers) ?? []);
  for (const word of answers.flatMap(wordsOf)) media.voice(word);
  // The learner can save their answers from guided practice to a lesson set, and listen to them there.
  for (const answer of likeliestAnswers) media.line(answer, 'woman');
  return lessons;
}
