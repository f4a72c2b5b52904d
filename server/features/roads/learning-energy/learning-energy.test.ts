/** @jest-environment node */
import type {
  LearningEnergyPlanList,
  LearningEnergySummary,
} from '../../../../src/features/roads/learning-energy/records';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import { finishLesson } from '../../../core/progress';
import { ducHuy } from '../../../demo/duc-huy';

let learners: Learners;
beforeEach(() => {
  learners = openLearners(undefined, { demos: [ducHuy] });
  learners.all[0]!.token = 'huy';
});

const reply = async (route: string, body = {}) => {
  const [method, path] = route.split(' ');
  return (await ask(learners, `${method} /kivo/api/v1/learning_energy/${path}`, 'huy', body)).body;
};
const choice = async () => {
  const { plans = [] } = (await reply('GET plans')).data as LearningEnergyPlanList;
  return { plans, current: plans.find(({ is_current }) => is_current) };
};
const summary = async () => (await reply('GET summary')).data as LearningEnergySummary;
const end = (lesson_id: unknown) => finishLesson(learners.all[0]!, Number(lesson_id));

it('offers plans of one, two and three lessons, and keeps the chosen plan until it is done', async () => {
  const { plans, current } = await choice();
  expect(plans.map(({ tasks }) => tasks?.length)).toEqual([1, 2, 3]);
  expect(current?.learning_mode).toBe('MEDIUM_ENERGY');
  expect(await reply('PUT switch_plan', { learning_mode: 'toString' })).toMatchObject({
    status: 100,
  });

  await reply('PUT switch_plan', { learning_mode: 'HIGH_ENERGY' });
  expect((await summary()).next_lesson).toEqual(plans[2]?.lesson_data);
  end(plans[2]?.lesson_data?.lesson_id);
  await reply('PUT switch_plan', { learning_mode: 'HIGH_ENERGY' });
  const { tasks, next_lesson } = await summary();
  expect(tasks?.map(({ completed_quantity }) => completed_quantity)).toEqual([1, 0, 0]);
  expect(next_lesson?.type).toBe('DELIBERATE_PRACTICE');
  expect((await choice()).current).toMatchObject({
    lesson_data: next_lesson,
    tasks: tasks?.slice(1),
  });
});

it('ends a plan after its last lesson, and makes a new one when the learner chooses again', async () => {
  const [low] = (await choice()).plans;
  await reply('PUT switch_plan', { learning_mode: 'LOW_ENERGY' });
  end(low?.lesson_data?.lesson_id);
  const done = await summary();
  expect(done).toMatchObject({ is_completed: true, is_enable_new_plan: true });
  expect(done).not.toHaveProperty('next_lesson');

  const { current } = await choice();
  expect(current?.learning_mode).toBe('LOW_ENERGY');
  expect(current?.lesson_data?.lesson_id).not.toBe(low?.lesson_data?.lesson_id);
});
