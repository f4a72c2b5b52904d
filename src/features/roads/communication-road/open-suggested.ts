import { openLesson } from '#/features/course/learn-feed/open-lesson';
import {
  resetIndexFocusing,
  resetSearchStatus,
} from '#/features/course/learn-feed/store/hand-overs';
import { store } from '#/store/store';

/**
 * Opens the lesson that the server suggests. After the lesson, the road shows the topic of the next one,
 * even if the learner had picked another topic before.
 */
export function openSuggested(...lesson: Parameters<typeof openLesson>) {
  store.dispatch(resetSearchStatus());
  store.dispatch(resetIndexFocusing());
  return openLesson(...lesson);
}
