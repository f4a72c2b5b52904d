import type { LearnedKind } from '../../../../src/features/lessons/lessons/requests';
import type { StructLessonData } from '../../../../src/features/lessons/structure-lessons/step';
import type { LearnExercise } from '../../../../src/features/lessons/word-lessons/exercise';
import type { VocabOutline } from '../../../../src/features/roads/road-lists/words/requests';
import type { Call } from '../../../core/call';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { nextTurn } from '../../../core/turns';
import { levels } from '../../../course/levels';
import { mediaFor } from '../../../course/media-for';
import { openMission } from '../../course/missions/open-mission';
import { learnedStructure, structureSteps } from '../structure-lessons/structure-steps';
import type { Term } from '../word-lessons/common-exercises';
import { learningGroup, reviewGroup } from '../word-lessons/groups';
import { allItems, allWords, type Item } from './items';
import {
  daysUntilReview,
  dueTerms,
  groupOf,
  isLearned,
  isReviewed,
  learnFor,
  memoryOf,
  practise,
  relearn,
  relearnAll,
  skip,
  type MemoryGroup,
} from './memory';

/** Words and phrases in one review; the rest wait for the next. */
const LONGEST_REVIEW = 10;

const isTerm = (item: Item): item is Term => item.kind !== 'STRUCTURE';

/** What the level has of the kind that is asked for. */
function itemsOf(call: Call) {
  const { level_id, type_learn } = call.query;
  const items = allItems.filter(
    ({ level, kind }) => level.id === Number(level_id) && kind === type_learn,
  );
  if (items[0]) openMission(call, items[0].learning.id);
  return items;
}

/**
 * The request doesn't say whether the lesson is new, taken up again or learned again, nor whether
 * it is for the review mission. What is left to do tells: with nothing left, all is learned again.
 */
function lesson(call: Call) {
  const { learner, query } = call;
  const all = itemsOf(call);
  if (!all.length) throw new Refusal(100, 'Không tìm thấy bài học này.');
  const left = all.filter((item) => !isLearned(learner, item) || !isReviewed(learner, item));
  const items = left.length ? left : all;
  const media = mediaFor(call);
  const turn_play = nextTurn(learner);

  if (query.type_learn === 'STRUCTURE') {
    const data_detail = items
      .filter((item) => item.kind === 'STRUCTURE')
      .map((structure) => structureSteps(structure, media));
    return { turn_play, data_detail } satisfies StructLessonData;
  }
  const groups = items
    .filter(isTerm)
    .map((term) =>
      left.length && isLearned(learner, term)
        ? reviewGroup(term, 0, media)
        : learningGroup(term, media),
    );
  if (query.api_version === 'v3') return { turn_play, data_detail: groups };
  // Without answer modes, each exercise comes in the form that has no mode in its name.
  const plain = groups.map((group) => group.flat().filter(({ type }) => !type.endsWith('_MODE')));
  return { turn_play, data_detail: plain };
}

/** Whoever has to say a word may say instead that they know it. */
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

const STATUSES: Record<MemoryGroup, string> = {
  new: 'NEW_LEARN',
  practice: 'NEW_PRACTICE',
  close_memorize: 'NEARLY_MEMORIZED',
  memorize: 'MEMORIZED',
};

/** The words of a level, with how well each is remembered. */
function vocabOutline(call: Call): VocabOutline {
  const { learner, query } = call;
  const level = levels.find(({ id }) => id === Number(query.level_id));
  if (!level) throw new Refusal(100, 'Không tìm thấy level này.');
  const words = allWords.filter((word) => word.level === level);
  return {
    name: level.name,
    vocabs: words.map((word) => ({
      word_id: word.id,
      word: word.text,
      meaning: word.meaning,
      audio: mediaFor(call).voice(word.text),
      status: isLearned(learner, word) ? STATUSES[groupOf(learner, word)] : undefined,
    })),
    is_continue: words.some((word) => isLearned(learner, word)),
  };
}

function summary(call: Call) {
  const { learner, query } = call;
  const turn = Number(query.turn_play) || 0;
  // A review names no level.
  const items = query.level_id
    ? itemsOf(call)
    : allItems.filter((item) => memoryOf(learner, item)?.turn === turn);
  learner.lastRun = {
    turn,
    longestRun: Number(query.consecutive_correct_answers) || 0,
    isRelearn: query.leaderboard_activity_learn_type === 'HOC_LAI',
  };
  return items.map((item) => {
    if (!isTerm(item)) return learnedStructure(item);
    const audio = mediaFor(call).voice(item.text);
    return {
      word_data: { word: item.text, meaning_vi: item.meaning, audio },
      interval: daysUntilReview(learner, item),
    };
  });
}

/**
 * Results go by the word alone: the mission that they name is 1 wherever the app doesn't know it.
 * Other features show the same steps with words of their own, which count for nothing here.
 */
const onItem = (save: (call: Call, item: Item) => void) => (call: Call) => {
  const item = allItems.find(({ id }) => id === Number(call.body.word_id));
  if (item) {
    openMission(call, item.learning.id);
    save(call, item);
  }
  return {};
};

export const lessons: Routes = {
  'GET /kivo/api/v1/learnfeed/level/learn-or-practice': lesson,
  'GET /kivo/api/v1/learnfeed/level/practice': review,
  'GET /kivo/api/v1/learnfeed/level/vocab_outline': vocabOutline,
  'GET /kivo/api/v1/learnfeed/level/learn-or-practice-level-summary': summary,

  'POST /kivo/api/v1/learnfeed/level/save-learning-deepl': onItem(({ learner, body }, item) =>
    learnFor(learner, item, body.level_mission_user_id),
  ),
  'PUT /kivo/api/v1/learnfeed/level/save-practice-deepl': onItem(({ learner, body }, item) =>
    practise(learner, item, body.is_correct_answer === true, Number(body.turn_play) || undefined),
  ),
  'PUT /kivo/api/v1/learnfeed/level/change-practice-deepl-status': onItem(
    ({ learner, body }, item) => {
      if (body.practice_status === 'MEMORIZED') skip(learner, item);
      if (body.practice_status === 'NEW_LEARN') relearn(learner, item);
    },
  ),
  'PUT /kivo/api/v1/learnfeed/level/reset-deepl-status': ({ learner }) => {
    relearnAll(learner);
    return {};
  },
};
