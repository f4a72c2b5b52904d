import type { TopicStage } from '../road';
import { rowKey, type HomeRow } from '../rows';
import { NO_ROAD, roadState, type Aim, type RoadEvent, type RoadState } from './road-state';
import { readRows, searchedTopic, shownRows } from './road-window';

/** A stage's title, then topics whose ids are their places on the road. */
const roadOf = (length: number): HomeRow[] =>
  readRows([
    { name: 'Chặng 1', topics: Array.from({ length: length - 1 }, (_, i) => ({ id: i + 1 })) },
  ]);

const aimAt = (topicId?: Aim['topicId'], more?: Partial<Aim>): Aim => ({
  topicId,
  isSearched: false,
  isAskedFor: false,
  ...more,
});

const run = (events: RoadEvent[], from: RoadState = NO_ROAD) => events.reduce(roadState, from);

const load = (
  aim: Aim,
  {
    length = 100,
    ...more
  }: { length?: number; suggestedId?: Aim['topicId']; isHeld?: boolean } = {},
): RoadEvent[] => [
  { type: 'begin', aim },
  { type: 'answer', aim, rows: roadOf(length), suggestedId: 60, isHeld: false, ...more },
];

/** From the first to the last row that shows. */
function part({ road }: RoadState) {
  const rows = road ? shownRows(road) : [];
  return [rows[0]?.indexItem, rows.at(-1)?.indexItem];
}

it.each<[string, Aim, Parameters<typeof load>[1], number[]]>([
  ['around the suggested topic', aimAt(), {}, [40, 79]],
  ['around the lesson that was opened last', aimAt(30), {}, [10, 49]],
  ['around a topic that was picked, by its value', aimAt('30', { isSearched: true }), {}, [10, 49]],
  ['from the start, near it', aimAt(5), {}, [0, 24]],
  ['up to the end, near it', aimAt(95), {}, [75, 99]],
  ['the beginning, without a topic to show', aimAt(), { suggestedId: undefined }, [0, 18]],
  ['the beginning, when the topic is gone', aimAt(), { suggestedId: 400 }, [0, 18]],
  ['where the learner stands, when a picked topic is gone', aimAt(400), {}, [40, 79]],
  ['all of a short road', aimAt(3), { length: 8 }, [0, 7]],
])('shows the road %s', (_, aim, options, expected) => {
  expect(part(run(load(aim, options)))).toEqual(expected);
});

describe('a road that grows', () => {
  const grow = (state: RoadState, type: 'nearStart' | 'nearEnd') =>
    state.road ? roadState(state, { type, seen: state.road }) : state;

  it('by twenty rows at either end', () => {
    const state = run(load(aimAt()));
    expect(part(grow(state, 'nearStart'))).toEqual([20, 79]);
    expect(part(grow(state, 'nearEnd'))).toEqual([40, 99]);
    expect(part(run(load(aimAt(5))))).toEqual([0, 24]);
  });

  it('once, however often the learner comes near the end before it is drawn', () => {
    const state = run(load(aimAt()));
    const event: RoadEvent = { type: 'nearStart', seen: state.road! };
    expect(part(run([event, event], state))).toEqual([20, 79]);
  });

  it('lets go of what lies far away', () => {
    let state = run(load(aimAt(500), { length: 1000 }));
    for (let turn = 0; turn < 10; turn++) state = grow(state, 'nearEnd');
    expect(part(state)).toEqual([620, 719]);
    for (let turn = 0; turn < 10; turn++) state = grow(state, 'nearStart');
    expect(part(state)).toEqual([420, 519]);
  });

  it('is the same road where there is no more', () => {
    const state = run(load(aimAt(3), { length: 8 }));
    expect(grow(state, 'nearEnd').road).toBe(state.road);
    expect(grow(state, 'nearStart').road).toBe(state.road);
  });
});

describe('a road that is loaded again', () => {
  const first = run(load(aimAt()));

  it('goes to its topic at once, and stays there when the answer comes', () => {
    const aim = aimAt(30);
    const [begin, answer] = load(aim) as [RoadEvent, RoadEvent];
    const begun = roadState(first, begin);
    expect(begun.goal).toEqual({ topicId: 30, aim });
    expect(part(begun)).toEqual([10, 49]);
    expect(roadState(begun, answer).goal).toBe(begun.goal);
  });

  it('goes on when the answer suggests another lesson', () => {
    expect(run(load(aimAt(), { suggestedId: 80 }), first).goal?.topicId).toBe(80);
  });

  it('moves nobody who has a hand on it, but to a topic that was picked', () => {
    const answer = { suggestedId: 80, isHeld: true };
    expect(run(load(aimAt(), answer), first)).toMatchObject({ goal: { topicId: 60 } });
    const aim = aimAt(30, { isSearched: true });
    expect(run(load(aim, answer), first)).toMatchObject({ goal: { topicId: 30 } });
    expect(run(load(aimAt(), answer))).toMatchObject({ goal: { topicId: 80 } });
  });

  it('shows the same part of new rows when there is no topic to go to', () => {
    const start = run(load(aimAt(), { suggestedId: undefined }));
    const again = run(load(aimAt(), { length: 50, suggestedId: undefined }), start);
    expect(part(again)).toEqual([0, 18]);
    expect(again.road?.rows).toHaveLength(50);
  });

  it('keeps what it shows when it fails', () => {
    const failed = run([{ type: 'begin', aim: aimAt() }, { type: 'failure' }], first);
    expect(part(failed)).toEqual([40, 79]);
  });
});

it('counts titles and topics alike, and knows a topic again at another place', () => {
  const stage = (name: string, ...ids: number[]): TopicStage => ({
    name,
    topics: ids.map((id) => ({ id })),
  });
  const rows = readRows([stage('A', 7, 8), stage('B', 9)]);
  expect(rows.map(({ type, indexItem }) => [type, indexItem])).toEqual([
    ['TITLE', 0],
    [undefined, 1],
    [undefined, 2],
    ['TITLE', 3],
    [undefined, 4],
  ]);
  const [, , later] = readRows([stage('A', 6, 7)]);
  expect(later && rowKey(later)).toBe(rowKey(rows[1]!));
});

it.each([
  ['0.123_12', '12'],
  ['0.123_', undefined],
  [null, undefined],
])('reads the topic of the search %p: %p', (idSearch, id) => {
  expect(searchedTopic(idSearch)).toBe(id);
});
