import type { StructLessonData } from '../../../../src/features/lessons/structure-lessons/step';
import type { Call } from '../../../core/call';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { nextTurn } from '../../../core/turns';
import { mediaFor } from '../../../course/media-for';
import { openMission } from '../../course/missions/open-mission';
import { learnedStructure, structureSteps } from '../structure-lessons/structure-steps';
import type { Term } from '../word-lessons/common-exercises';
import { learningGroup, reviewGroup } from '../word-lessons/groups';
import { allItems, type Item } from './items';
import {
  daysUntilReview,
  isLearned,
  isReviewed,
  learnFor,
  memoryOf,
  relearn,
  skip,
} from './memory';
import { onItem } from './on-item';

const isTerm = (item: Item): item is Term => item.kind !== 'STRUCTURE';

/** The level's items of the requested kind. */
function itemsOf(call: Call) {
  const { level_id, type_learn } = call.query;
  const items = allItems.filter(
    ({ level, kind }) => level.id === Number(level_id) && kind === type_learn,
  );
  if (items[0]) openMission(call, items[0].learning.id);
  return items;
}

/**
 * The exercises of a lesson. The request doesn't say whether the lesson is new, continued or repeated, nor
 * whether it is for the learning or the review mission. So the lesson contains what the learner still has to
 * do, or everything if nothing is left.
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
  // Without `api_version`, the learner can't choose whether to speak their answers. So each exercise is sent
  // in only one form: the one whose type doesn't end in `_MODE`.
  const plain = groups.map((group) => group.flat().filter(({ type }) => !type.endsWith('_MODE')));
  return { turn_play, data_detail: plain };
}

function summary(call: Call) {
  const { learner, query } = call;
  const turn = Number(query.turn_play) || 0;
  // The request after a review names no level, so its items are found by the run in which they were
  // practised.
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

export const lessons: Routes = {
  'GET /kivo/api/v1/learnfeed/level/learn-or-practice': lesson,
  'GET /kivo/api/v1/learnfeed/level/learn-or-practice-level-summary': summary,

  'POST /kivo/api/v1/learnfeed/level/save-learning-deepl': onItem(({ learner, body }, item) =>
    learnFor(learner, item, body.level_mission_user_id),
  ),
  'PUT /kivo/api/v1/learnfeed/level/change-practice-deepl-status': onItem(
    ({ learner, body }, item) => {
      if (body.practice_status === 'MEMORIZED') skip(learner, item);
      if (body.practice_status === 'NEW_LEARN') relearn(learner, item);
    },
  ),
};
