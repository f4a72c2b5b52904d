import type { CourseMedia } from '../../../../course/media-for';
import { talkStages, topicsOf } from '../../../../course/topics';
import { wordsOf } from '../../../../speech/spelling';
import { onboardingLessonIds } from '../../../onboarding/onboarding-lesson/lessons';
import { likeliestAnswers } from '../../../talks/guided-practice/lines';
import { lessonWith, missionLessonIds } from './lesson';

/** All that a learner can ever be shown, for making its media and for checking it. */
export function everyStudyLesson(media: CourseMedia) {
  const ids = topicsOf(talkStages).flatMap(({ lessons }) => lessons.map(({ id }) => id));
  const lessons = [...ids, ...missionLessonIds, ...onboardingLessonIds].flatMap(
    (id) => lessonWith(media, id) ?? [],
  );
  // What the talks ask for is on the cards too. Once it is scored, each word can be heard alone.
  const answers = lessons
    .flatMap(({ parts }) => parts.flatMap(({ steps }) => steps))
    .flatMap(({ talk }) => talk?.questions.flatMap((question) => question.answers) ?? []);
  for (const word of answers.flatMap(wordsOf)) media.voice(word);
  // What learners answer in guided practice can be kept in their sets, and heard there.
  for (const answer of likeliestAnswers) media.line(answer, 'woman');
  return lessons;
}
