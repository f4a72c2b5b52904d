/*
 * Gives the app an onboarding topic with its current lesson, the same for each learner, and no
 * stages.
 */
import type { Routes } from '../routes';

/** The lesson that follows the onboarding. */
const firstLesson = { lesson_id: 1, name: 'Chào hỏi và làm quen' };

export const study: Routes = {
  'GET /kivo/api/v1/communicate/topics': () => ({
    stages: [],
    onboard_topic: { topic_id: 1, name: 'Làm quen', current_lesson: firstLesson },
    popups: [],
  }),
};
