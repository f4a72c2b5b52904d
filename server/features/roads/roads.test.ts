/** @jest-environment node */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import type { LevelInfo, LevelListResponse } from '../../../src/features/account/way-in/levels';
import type { RoadReply } from '../../../src/features/course/learn-feed/requests';
import type { StageListResponse } from '../../../src/features/course/learn-feed/store/road';
import type { TopicLesson } from '../../../src/features/course/learn-feed/topics';
import type { TopicSearchReply } from '../../../src/features/roads/communication-road/requests';
import type { SituationHomeReply } from '../../../src/features/roads/communication-road/road';
import { ask } from '../../core/ask';
import { openLearners, type Learners } from '../../core/learners';
import { advanceMission, progressAt } from '../../core/progress';
import { levels } from '../../course/levels';
import { talkStages, topicsOf } from '../../course/topics';
import dictionary from '../../course/words.json';
import { minhAn } from '../../demo/minh-an';
import { longRoadReplies } from './communication-road/long-road';

const ROOT = '/kivo/api/v1';
let learners: Learners;
beforeEach(() => {
  learners = openLearners(undefined, { demos: [minhAn] });
});
afterEach(() => jest.useRealTimers());

const reply = async (route: string, token?: string, body = {}) => {
  const [method, path] = route.split(' ');
  const base = token ? ROOT : `${ROOT}/kivo-open`;
  return (await ask(learners, `${method} ${base}/${path}`, token, body)).body;
};

/** Requests data as a guest, or as the learner to whom the token belongs. */
const get = async <Data>(path: string, token?: string) =>
  (await reply(`GET ${path}`, token)).data as Data;

it('shows guests the whole road, but wants an account for some of its lessons', async () => {
  const lesson = (id: number) => `GET learnfeed/level/learn-extend?level_mission_user_id=${id}`;
  expect((await get<LevelInfo>('learnfeed/level/3')).mission).toHaveLength(3);
  expect(await reply(lesson(303))).toMatchObject({ status: 401 });
  expect(await reply(lesson(303), 'demo')).toMatchObject({ status: 200 });
  expect(await reply(lesson(206))).toMatchObject({ status: 200, data: { course_ipa_id: 1 } });
});

it('remembers the road that the learner chose', async () => {
  const change = await reply('PUT learnfeed/branch', undefined, { branch_id: 2 });
  expect(change.data).toEqual({ current_branch_type: 'GIAO_TIEP' });
  const { branches, cur_branch_id } = await get<RoadReply>('learnfeed/branches');
  expect(branches?.find(({ branch_id }) => branch_id === cur_branch_id)).toMatchObject({
    branch_type: 'GIAO_TIEP',
  });
  const road = async (query: string) =>
    (await get<StageListResponse>(`learnfeed/stage${query}`)).branch_type;
  expect(await road('')).toBe('GIAO_TIEP');
  expect(await road('?branch_type=TU_VUNG')).toBe('TU_VUNG');
});

it('opens a level once all missions before it are done', async () => {
  const progress = progressAt({ level: 6 });
  const learner = learners.add({ token: 'six', profile: { username: 'Lan' }, progress });
  const row = async () => {
    const { current_level_id, levels: items } = await get<LevelListResponse>(
      'learnfeed/level',
      'six',
    );
    return { current_level_id, open: items?.filter(({ is_lock }) => !is_lock).length };
  };
  for (const { id, parts } of levels[5]?.missions.slice(0, -1) ?? []) {
    for (let part = 0; part < parts + 1; part += 1) advanceMission(learner, id, 1);
  }
  expect(await row()).toEqual({ current_level_id: 6, open: 6 });

  const review = levels[5]?.missions.at(-1)?.id;
  await reply('POST learnfeed/stage/stage-rating', 'six', { level_mission_user_id: review });
  expect(await row()).toEqual({ current_level_id: 7, open: 1 });
});

describe('the communication road', () => {
  const popups = async (query: string, token?: string) =>
    (await get<SituationHomeReply>(`communicate/topics${query}`, token)).popups?.map(
      ({ type }) => type,
    );

  it('greets a newcomer once, and then suggests the next lesson until told to stop', async () => {
    expect(await popups('?is_open_app=true')).toEqual(['COMMUNICATE_FIRST_LESSON']);
    expect(await popups('?is_open_app=false')).toEqual([]);
    expect(await popups('?is_open_app=true')).toEqual(['COMMUNICATE_SUGGEST_LESSON']);
    expect(await popups('?is_open_app=true')).toEqual(['COMMUNICATE_SUGGEST_LESSON']);
    const learner = learners.guestOn('phone');
    learner.progress = progressAt({ topic: Infinity });
    expect(await popups('?is_open_app=true')).toEqual([]);
    learner.progress = undefined;
    const popup_type = 'COMMUNICATE_SUGGEST_LESSON';
    await reply('POST communicate/save_popup', undefined, { popup_type });
    expect(await popups('?is_open_app=true')).toEqual([]);
  });

  it('shows no popup to a learner who has just signed in, until a minute later', async () => {
    learners.add({ token: 'new', profile: { username: 'Lan' }, signedInAt: Date.now() });
    const start = () => popups('?is_open_app=true', 'new');
    expect(await start()).toEqual([]);
    jest.useFakeTimers({ now: Date.now() + 60_000 });
    expect(await start()).toEqual(['COMMUNICATE_FIRST_LESSON']);
  });

  it("shows the invitations to a test and to guided practice once, and a friend's invitation once a day", async () => {
    const start = async () => {
      const ping = (await reply('PUT personal/using_app', 'demo')).data as object;
      const [popup] = (await popups('?is_open_app=true', 'demo')) ?? [];
      return [popup, ...Object.values(ping)];
    };
    jest.useFakeTimers({ now: new Date('2026-03-02T12:00') });
    expect(await start()).toEqual(['ENABLE_LEVEL_TEST', true]);
    expect(await start()).toEqual(['DELIBERATE_PRACTICE', true]);
    expect(await start()).toEqual(['NUDGE_PARTNER_SUGGEST_LESSON', true]);
    expect(await start()).toEqual(['COMMUNICATE_SUGGEST_LESSON', false]);
    jest.setSystemTime(new Date('2026-03-03T12:00'));
    expect(await start()).toEqual(['NUDGE_PARTNER_SUGGEST_LESSON', true]);
  });

  it('sends the first lesson to the onboarding but not to the road, which would then lock all its other lessons', async () => {
    const first = async (query: string) =>
      (await get<SituationHomeReply>(`communicate/topics${query}`)).onboard_topic?.current_lesson;
    expect(await first('')).toEqual({ lesson_id: 101 });
    expect(await first('?is_open_app=false')).toBeUndefined();
  });

  const lessonsOf = (topic: number) =>
    topicsOf(talkStages)[topic - 1]?.lessons.map(({ id }) => id) ?? [];

  it.each([
    ['at the start of the road', { topic: 1 }, [], 1],
    ['past the middle of a stage', { topic: 7 }, [], 2],
    [
      'who has gone ahead to a later topic, and continues from there',
      { topic: 1 },
      lessonsOf(9),
      2,
    ],
  ])('unlocks the right stages for a learner %s', async (_, place, ahead, open) => {
    const progress = progressAt(place);
    progress.lessons.push(...ahead);
    learners.add({ token: 'lan', profile: { username: 'Lan' }, progress, road: 'GIAO_TIEP' });
    const { stages } = await get<StageListResponse>('learnfeed/stage', 'lan');
    expect(stages?.map(({ is_lock }) => !is_lock)).toEqual(talkStages.map((__, at) => at < open));
  });

  it('locks a review until the lessons before it are done', async () => {
    const lock = () => get('communicate/practice_lesson_lock_state?lesson_id=104');
    const status = async () =>
      (await get<{ lessons: TopicLesson[] }>('communicate/lessons?topic_id=1')).lessons.map(
        (lesson) => lesson.status,
      );
    expect(await status()).toEqual(['CURRENT', 'OPEN', 'OPEN', 'LOCK', 'OPEN']);
    learners.guestOn('phone').progress = { missions: {}, lessons: [102] };
    expect(await lock()).toMatchObject({
      number_of_remaining_lesson: 2,
      suggest_lesson: { lesson_id: 101 },
    });
    learners.guestOn('phone').progress = { missions: {}, lessons: [101, 102, 103] };
    expect(await status()).toEqual(['DONE', 'DONE', 'DONE', 'CURRENT', 'OPEN']);
  });

  it.each([
    ['keyword=phong van', ['Phỏng vấn xin việc', 'Phỏng vấn học bổng']],
    ['keyword=ĐẶT BÀN', ['Đặt bàn nhà hàng']],
    ['keyword=window seat', ['Làm thủ tục bay']],
    ['keyword=kham&category=Sức khoẻ', ['Khám bệnh']],
    ['keyword=kham&category=Ăn uống', []],
    // A lone "%" is no keyword, so ten topics are suggested.
    ['keyword=%25', undefined],
    ['keyword=khủng long', []],
    ['category=Gia đình', ['Kể về gia đình', 'Ăn sáng cùng gia đình', 'Ngày Tết']],
  ])('finds topics by %s', async (query, names) => {
    const { topics, categories } = await get<TopicSearchReply>(
      `communicate/topics/search?${encodeURI(query)}`,
    );
    expect(categories?.length).toBeGreaterThan(5);
    if (names) expect(topics?.map(({ name }) => name)).toEqual(names);
    else expect(topics).toHaveLength(10);
  });

  it('can be built with any number of topics', () => {
    const { home, lessons } = longRoadReplies(1000, 60);
    expect(home.stages.flatMap(({ topics }) => topics)).toHaveLength(1000);
    expect(home.suggest_lesson).toMatchObject({ topic_id: 60, lesson_id: 6001 });
    expect(lessons.lessons[0]).toMatchObject({ lesson_id: 6001, status: 'CURRENT' });
  });
});

it('has every dictionary entry, translation and picture that the course needs', () => {
  const known = new Set(dictionary.map(({ word }) => word));
  const words = levels.flatMap(({ words: own = [] }) => own);
  expect(words.filter((word) => !known.has(word))).toEqual([]);

  const topics = topicsOf(talkStages);
  expect(topics.map(({ id }) => id)).toEqual(topics.map((_, index) => index + 1));
  const lessons = topics.flatMap((topic) => topic.lessons);
  expect(lessons.filter(({ english, vietnamese }) => !english || !vietnamese)).toEqual([]);

  const pictures = [
    ...levels.flatMap(({ picture, intro }) => [
      `level-${picture}`,
      intro && `intro-${intro.picture}`,
    ]),
    ...topics.map(({ picture }) => `topic-${picture}`),
    ...lessons.map(({ picture }) => `lesson-${picture}`),
    ...talkStages.map(({ level }) => `badge-${level.toLowerCase()}`),
  ];
  const isMissing = (name?: string) =>
    name && !existsSync(join(__dirname, `../../course/media/pictures/${name}.png`));
  expect([...new Set(pictures)].filter(isMissing)).toEqual([]);
});
