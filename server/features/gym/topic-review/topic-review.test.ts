/** @jest-environment node */
import {
  isPlayable,
  rightWordsOf,
} from '../../../../src/features/gym/topic-review/exercises/playable';
import type {
  PracticeExerciseSet,
  PracticeExerciseSummary,
  PracticeSearchResult,
  PracticeTopicDetail,
  PracticeTopicList,
} from '../../../../src/features/gym/topic-review/requests';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import { progressAt } from '../../../core/progress';
import { mediaFor } from '../../../course/media-for';
import { exercisesOf } from './exercises';
import { finishReview, studiedTopics } from './list';

let learners: Learners;
beforeEach(() => {
  learners = openLearners();
});

const open = (topic: number) => {
  const learner = learners.add({ token: 'tok', profile: { username: 'Lan' } });
  learner.progress = progressAt({ topic });
  return learner;
};
const data = async <Data>(route: string, body = {}) => {
  const path = route.replace(' ', ' /kivo/api/v1/communicate/practice_structure/');
  return (await ask(learners, path, 'tok', body)).body.data as Data;
};
const idsOf = (topics?: { topic_id?: unknown }[]) => topics?.map(({ topic_id }) => topic_id);

it('leads from topic to topic until the last, and gives points once for each run', async () => {
  open(6);
  const buttons = [];
  const points = [];
  for (let run = 0; run < 3; run++) {
    const { practice_details = [], turn_play } = await data<PracticeExerciseSet>('GET exercise');
    for (const { practice_detail_id } of practice_details) {
      await data('POST exercise_result', { practice_detail_id, turn_play });
    }
    const summary = () =>
      data<PracticeExerciseSummary>(`GET exercise_summary?turn_play=${turn_play}`);
    buttons.push((await summary()).buttons?.[0]?.type);
    points.push((await summary()).activity_score);
  }
  expect(buttons).toEqual(['NEXT_TOPIC', 'NEXT_TOPIC', 'END_FLOW']);
  expect(points).toEqual([15, 15, 15]);
  expect(Object.keys(learners.byToken('tok')!.earnings!)).toHaveLength(3);
});

it('continues with topics that the learner has studied since, and then with the oldest review', async () => {
  const learner = open(2);
  const reviewed = [];
  for (const topic of [2, 3, 3]) {
    learner.progress = progressAt({ topic });
    const { current_topic } = await data<PracticeTopicDetail>('GET current_topic');
    reviewed.push(current_topic?.topic_id);
    finishReview(learner, Number(current_topic?.topic_id));
  }
  expect(reviewed).toEqual([1, 2, 1]);
});

it('adds a studied topic to the list, and explains the button for this only once', async () => {
  open(6);
  const first = await data<PracticeTopicList>('GET topics');
  expect(idsOf(first.topics)).toEqual([5, 4, 3]);
  expect(first.add_topic_tooltip).toBeDefined();
  expect((await data<PracticeTopicList>('GET topics')).add_topic_tooltip).toBeUndefined();

  const search = (keyword: string) =>
    data<PracticeSearchResult>(`GET topics/search?keyword=${encodeURIComponent(keyword)}`);
  expect(idsOf((await search('')).communicate_topic)).toEqual([2, 1]);
  await data('POST add_topic', { topic_id: 2 });
  expect(idsOf((await search('')).communicate_topic)).toEqual([1]);
  const { current_topic } = await data<PracticeTopicDetail>('GET current_topic?topic_id=2');
  expect(current_topic?.topic_id).toBe(2);
});

it('asks nothing that can’t be answered, and nothing twice in a run', () => {
  const learner = open(1000);
  const media = mediaFor({ headers: { host: 'host' }, learner });
  const runs = studiedTopics(learner).map((topic) => exercisesOf(topic, media));
  const repeats = runs.filter(
    (run) => new Set(run.map(({ type, data }) => JSON.stringify([type, data]))).size < 6,
  );
  expect(repeats).toEqual([]);
  const faults = runs.flatMap((run) =>
    run.filter(
      (exercise) =>
        exercise.type === 'LISTENING' &&
        !(isPlayable(exercise) && rightWordsOf(exercise.data!).length),
    ),
  );
  expect(faults).toEqual([]);
});
