import type { LearnedKind } from '../../../../src/features/lessons/lesson-base/requests';
import type { LearnExercise } from '../../../../src/features/lessons/word-lessons/exercise';
import type { Call } from '../../../core/call';
import type { Routes } from '../../../core/routes';
import { nextTurn } from '../../../core/turns';
import { mediaFor } from '../../../course/media-for';
import { dueTerms, memoryOf, practise } from '../lesson-base/memory';
import { onItem } from '../lesson-base/on-item';
import { reviewGroup } from './groups';

declare module '../../../core/learner' {
  interface Learner {
    /** Whether the learner answers by typing instead of speaking. */
    isTyping?: boolean;
  }
}

/** The most words and phrases in one review. The rest wait for the next one. */
const LONGEST_REVIEW = 10;

/**
 * Prepares an exercise for a review. If the learner has to say the word, they can skip it as known instead.
 */
const ofReview = (exercise: LearnExercise, learn_type: LearnedKind): LearnExercise => ({
  ...exercise,
  learn_type,
  data: { ...exercise.data, is_show_skip_button: exercise.type.includes('LEVEL_3') },
});

function review(call: Call) {
  const { learner } = call;
  const data_detail = dueTerms(learner)
    .slice(0, LONGEST_REVIEW)
    .map((term) =>
      reviewGroup(term, memoryOf(learner, term)?.streak ?? 0, mediaFor(call)).map((forms) =>
        forms.map((exercise) => ofReview(exercise, term.kind)),
      ),
    );
  return { turn_play: nextTurn(learner), data_detail };
}

const learnMode = ({ learner }: Call) => ({
  current_learn_mode: learner.isTyping ? 'TYPING' : 'SPEAKING',
  mode_index: learner.isTyping ? 1 : 0,
});

export const wordLessons: Routes = {
  'GET /kivo/api/v1/learnfeed/learn_mode': learnMode,
  'PUT /kivo/api/v1/learnfeed/learn_mode': (call) => {
    call.learner.isTyping = !call.learner.isTyping;
    return learnMode(call);
  },

  'GET /kivo/api/v1/learnfeed/level/practice': review,
  'PUT /kivo/api/v1/learnfeed/level/save-practice-deepl': onItem(({ learner, body }, item) =>
    practise(learner, item, body.is_correct_answer === true, Number(body.turn_play) || undefined),
  ),
};
