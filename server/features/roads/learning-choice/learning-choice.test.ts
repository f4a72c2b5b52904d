/** @jest-environment node */
import type { NamedLesson } from '../../../../src/features/course/learn-feed/open-lesson';
import type {
  LearningChoicePlan,
  LearningChoiceStep,
} from '../../../../src/features/course/learning-plans/records';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import { finishTalk } from '../../../core/progress';
import { ducHuy } from '../../../demo/duc-huy';

const HOME = '/kivo/api/v1';
let learners: Learners;
beforeEach(() => {
  learners = openLearners(undefined, { demos: [ducHuy] });
  learners.all[0]!.token = 'huy';
});

const reply = async (route: string, body = {}) => {
  const [method, path] = route.split(' ');
  return (await ask(learners, `${method} ${HOME}/${path}`, 'huy', body)).body;
};
const get = async <Data>(path: string) => (await reply(`GET ${path}`)).data as Data;

const cook = async (codes: string[]) => {
  const steps = await get<LearningChoiceStep[]>('learning_by_choice/options');
  const choice_answer = steps.map(({ type }, place) => ({ type, choice_answer: codes[place] }));
  return reply('POST learning_by_choice/plans', { choice_answer });
};

const summary = () =>
  get<LearningChoicePlan>('learning_by_choice/summary?learning_choice_plan_id=1');
const marks = ({ plan_details = [] }: LearningChoicePlan) =>
  plan_details.map((each) => (each.is_current ? 'current' : each.is_completed));

/** Completes the last step of a lesson. For the server, this ends the lesson. */
async function end({ lesson_id }: NamedLesson) {
  const { lesson_details, lesson_turn_play } = await get<{
    lesson_turn_play: number;
    lesson_details: { lesson_detail_id: number }[];
  }>(`communicate/lesson_detail_data?lesson_id=${lesson_id}`);
  const lesson_detail_id = lesson_details.at(-1)?.lesson_detail_id;
  const step = { lesson_id, lesson_detail_id, lesson_turn_play };
  await reply('POST communicate/save_lesson_detail_complete', step);
}

it('asks for the four ingredients of a plan, and refuses to make one from fewer', async () => {
  const steps = await get<LearningChoiceStep[]>('learning_by_choice/options');
  expect(steps.map(({ type, options }) => [type, options?.length])).toEqual([
    ['LEARNING_PACE', 2],
    ['SPEAKING_INTENSITY', 2],
    ['SKILL_TO_IMPROVE', 4],
    ['INTERESTED_TOPIC', 5],
  ]);
  expect(await cook(['SLOW', 'LIGHT', 'LISTENING'])).toMatchObject({ status: 100 });
});

it.each([
  ['SLOW', 'LISTENING', { type: 'NGHE_HIEU', lesson_data: { stage_id: 2 } }],
  ['FAST', 'SOUNDS', { type: 'IPA', lesson_data: { pronounce: { type_learn: 'HOC_PHAT_AM' } } }],
  ['SLOW', 'REFLEXES', { lesson_data: { type: 'DELIBERATE_PRACTICE', access_type: 'USER' } }],
  ['FAST', 'TALKING', { sentence_en: 'My family photo', lesson_data: { has_outline: false } }],
])('picks the lessons of a plan for the pace %s and the skill %s', async (pace, skill, second) => {
  const { data } = await cook([pace, 'STRONG', skill, 'WORK']);
  expect(data).toMatchObject({
    learning_by_choice_id: 1,
    plan_details: [
      { is_current: true, lesson_data: { has_outline: pace === 'SLOW' } },
      second,
      { sentence_en: 'Interview with Ms Parker', lesson_data: { type: 'GPT_PRODUCE' } },
    ],
  });
});

it('counts only lessons that end after the plan was made, and makes a new plan when all are done', async () => {
  const plan = (await cook(['FAST', 'LIGHT', 'TALKING', 'FRIENDS'])).data as LearningChoicePlan;
  const lessons = plan.plan_details!.map(({ lesson_data }) => lesson_data!);
  // The learner had done the first two lessons before the plan was made, which doesn't count.
  expect(marks(await summary())).toEqual(['current', false, false]);

  await end(lessons[0]!);
  const after = await summary();
  expect(marks(after)).toEqual([true, 'current', false]);
  expect(after.progress_feedback?.options).toHaveLength(3);
  expect(await get('learning_by_choice/return_learn')).toEqual(after);

  await end(lessons[1]!);
  await end(lessons[2]!);
  const done = await summary();
  expect(done).toMatchObject({ status: 'COMPLETED', learning_by_choice_id: 1 });
  expect(done.progress_feedback).toBeUndefined();

  const renewed = await get<LearningChoicePlan>('learning_by_choice/return_learn');
  expect(renewed).toMatchObject({ status: 'LEARNING', learning_by_choice_id: 2 });
  expect(marks(renewed)).toEqual(['current', false, false]);
  expect(renewed.plan_details?.[0]).not.toMatchObject({ lesson_data: lessons[0] });
});

it('offers the talks of a subject in turn, however often each of them is done', async () => {
  const learner = learners.all[0]!;
  const offered: unknown[] = [];
  for (let plan = 1; plan <= 10; plan += 1) {
    const { data } = await cook(['FAST', 'LIGHT', 'TALKING', 'WORK']);
    const id = (data as LearningChoicePlan).plan_details?.at(-1)?.lesson_data?.lesson_id;
    offered.push(id);
    // The learner likes the first talk, and repeats it at once.
    for (const _ of plan === 1 ? [1, 2, 3] : [1]) finishTalk(learner, Number(id));
  }
  const [first, again] = [offered.slice(0, 5), offered.slice(5)];
  expect(new Set(first).size).toBe(5);
  expect(again).toEqual(first);
});
