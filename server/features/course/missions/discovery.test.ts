/** @jest-environment node */
import type { DiscoveryMissionList } from '../../../../src/features/course/missions/records';
import type { SituationHomeReply } from '../../../../src/features/roads/communication-road/road';
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import { finishLesson, progressAt } from '../../../core/progress';
import { minhAn } from '../../../demo/minh-an';

const DAY = 24 * 60 * 60 * 1000;

let learners: Learners;
beforeEach(() => {
  learners = openLearners(undefined, { demos: [minhAn] });
});
afterEach(() => jest.useRealTimers());

const send = async (route: string, token?: string, body = {}) => {
  const address = route.replace(' ', ` /kivo/api/v1/${token ? '' : 'kivo-open/'}`);
  return (await ask(learners, address, token, body)).body;
};

const missions = async (token?: string) => {
  const { data } = await send('GET discovery_mission/missions', token);
  return data as Required<DiscoveryMissionList>;
};

const visitRoad = async () => {
  const { data } = await send('GET communicate/topics?is_open_app=false');
  return (data as SituationHomeReply).discovery_mission_entry_button_type;
};

const claim = (mission_user_id: unknown) =>
  send('PUT discovery_mission/receive_score', undefined, { mission_user_id });

it('gives guests missions of several kinds, with lessons that they can open', async () => {
  const lessons = (await missions()).missions.map(({ learn_data }) => learn_data!);
  expect(lessons.map(({ type }) => type).sort()).toEqual([
    'GPT_PRODUCE',
    'GPT_PRODUCE',
    'LEARN',
    'LEARN',
    'PRODUCE',
  ]);
  expect(new Set(lessons.map(({ has_outline }) => has_outline))).toEqual(new Set([true, false]));
  for (const { lesson_id } of lessons) {
    const path = `GET communicate/lesson_detail_data?lesson_id=${lesson_id}`;
    expect(await send(path)).toMatchObject({ status: 200 });
  }
});

it('gives the points of each mission once, and counts only lessons done since the first visit to the road', async () => {
  const guest = learners.guestOn('phone');
  guest.progress = progressAt({ topic: 3 });
  finishLesson(guest, 101);
  expect(await visitRoad()).toBe('PENDING');
  const [first] = (await missions()).missions;
  expect(first).toMatchObject({ current_quantity: 0, total_quantity: 3, status: 'PENDING' });

  finishLesson(guest, 101);
  const [begun] = (await missions()).missions;
  expect(begun).toMatchObject({ current_quantity: 1, learn_data: { lesson_id: 102 } });
  expect(await claim(first!.mission_user_id)).toMatchObject({ status: 100 });

  [102, 201].forEach((id) => finishLesson(guest, id));
  expect((await missions()).missions[0]).toMatchObject({ status: 'RECEIVE_SCORE' });
  expect(await claim(first!.mission_user_id)).toMatchObject({ status: 200 });
  expect(await claim(first!.mission_user_id)).toMatchObject({ status: 100 });
  expect(await missions()).toMatchObject({
    current_score: 30,
    total_score: 100,
    missions: [{ status: 'COMPLETED' }, {}, {}, {}, {}],
  });
});

it('shows the button to the missions for seven days, even if all of them are done', async () => {
  jest.useFakeTimers({ now: new Date('2026-03-02T12:00') });
  await visitRoad();
  [101, 102, 105, 201, 203, 302, 305].forEach((id) => finishLesson(learners.guestOn('phone'), id));
  for (const { mission_user_id } of (await missions()).missions) await claim(mission_user_id);
  jest.advanceTimersByTime(7 * DAY - 1);
  expect(await visitRoad()).toBe('COMPLETED');
  jest.advanceTimersByTime(1);
  expect(await visitRoad()).toBeUndefined();
});

const begin = (lesson_id: number) =>
  send('PUT communicate/update_current_learn_lesson', undefined, { lesson_id });

const pauseOne = async () => {
  await missions();
  await begin(302);
  await visitRoad();
};

it.each([
  ["a mission's lesson", 1, missions, [302], 101],
  ["a mission's lesson that was paused, and continued on the road", 1, pauseOne, [302], 101],
  ["a mission's talk, which is saved twice", 1, missions, [203, 203], 101],
  ["a mission's lesson that comes soon on the road", 3, missions, [302], 301],
  ["a mission's lesson that was opened on the road", 1, visitRoad, [302], 303],
])('continues the road after %s', async (_, topic, look, saved, next) => {
  const guest = learners.guestOn('phone');
  guest.progress = progressAt({ topic });
  await visitRoad();
  await look();
  for (const id of saved) {
    await begin(id);
    finishLesson(guest, id);
  }
  for (const reply of [`lesson_learn_summary?lesson_id=${saved[0]}`, 'topics']) {
    const { data } = await send(`GET communicate/${reply}`);
    expect(data).toMatchObject({ suggest_lesson: { lesson_id: next } });
  }
});

it('gives the demo account one finished mission, and one with points to collect', async () => {
  const states = (await missions('demo')).missions.map(({ status }) => status);
  expect(states).toEqual(['PENDING', 'COMPLETED', 'RECEIVE_SCORE', 'PENDING', 'PENDING']);
});
