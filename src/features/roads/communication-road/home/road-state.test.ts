import type { TopicStage } from '../road';
import { rowKey, type HomeRow } from '../rows';
import { NO_ROAD, roadState, type Aim, type RoadEvent, type RoadState } from './road-state';
import { readRows, searchedTopic, shownRows } from './road-window';

/** A road that begins with a stage's title. Each topic's id is its index on the road. */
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

/** The indexes of the first and the last row that the list shows. */
function part({ road }: RoadState) {
  const rows = road ? shownRows(road) : [];
  return [rows[0]?.indexItem, rows.at(-1)?.indexItem];
}

it.each<[string, Aim, Parameters<typeof load>[1], number[]]>([
  ['the rows around the suggested topic', aimAt(), {}, [40, 79]],
  ['the rows around the topic of the lesson that was opened last', aimAt(30), {}, [10, 49]],
  [
    'the rows around a topic that was picked in the search',
    aimAt('30', { isSearched: true }),
    {},
    [10, 49],
  ],
  ['fewer rows before a topic near the start', aimAt(5), {}, [0, 24]],
  ['fewer rows after a topic near the end', aimAt(95), {}, [75, 99]],
  ['the beginning if there is no topic to scroll to', aimAt(), { suggestedId: undefined }, [0, 18]],
  ['the beginning if the suggested topic is gone', aimAt(), { suggestedId: 400 }, [0, 18]],
  [
    'the rows around the suggested topic if the topic of the last lesson is gone',
    aimAt(400),
    {},
    [40, 79],
  ],
  ['all of a short road', aimAt(3), { length: 8 }, [0, 7]],
])('shows %s', (_, aim, options, expected) => {
  expect(part(run(load(aim, options)))).toEqual(expected);
});

describe('adding rows', () => {
  const grow = (state: RoadState, type: 'nearStart' | 'nearEnd') =>
    state.road ? roadState(state, { type, seen: state.road }) : state;

  it('adds twenty rows at either end', () => {
    const state = run(load(aimAt()));
    expect(part(grow(state, 'nearStart'))).toEqual([20, 79]);
    expect(part(grow(state, 'nearEnd'))).toEqual([40, 99]);
    expect(part(run(load(aimAt(5))))).toEqual([0, 24]);
  });

  it('adds rows only once if the learner comes near the start again before the new rows are rendered', () => {
    const state = run(load(aimAt()));
    const event: RoadEvent = { type: 'nearStart', seen: state.road! };
    expect(part(run([event, event], state))).toEqual([20, 79]);
  });

  it('drops rows at the other end once the list has more than a hundred', () => {
    let state = run(load(aimAt(500), { length: 1000 }));
    for (let turn = 0; turn < 10; turn++) state = grow(state, 'nearEnd');
    expect(part(state)).toEqual([620, 719]);
    for (let turn = 0; turn < 10; turn++) state = grow(state, 'nearStart');
    expect(part(state)).toEqual([420, 519]);
  });

  it('returns the same road if there are no more rows', () => {
    const state = run(load(aimAt(3), { length: 8 }));
    expect(grow(state, 'nearEnd').road).toBe(state.road);
    expect(grow(state, 'nearStart').road).toBe(state.road);
  });
});

describe('loading the road again', () => {
  const first = run(load(aimAt()));

  it('scrolls at once to a topic that is already loaded, and stays there when the reply comes', () => {
    const aim = aimAt(30);
    const [begin, answer] = load(aim) as [RoadEvent, RoadEvent];
    const begun = roadState(first, begin);
    expect(begun.goal).toEqual({ topicId: 30, aim });
    expect(part(begun)).toEqual([10, 49]);
    expect(roadState(begun, answer).goal).toBe(begun.goal);
  });

  it('scrolls again if the reply suggests another topic', () => {
    expect(run(load(aimAt(), { suggestedId: 80 }), first).goal?.topicId).toBe(80);
  });

  it("doesn't move a learner who has touched the road, unless they picked a topic in the search", () => {
    const answer = { suggestedId: 80, isHeld: true };
    expect(run(load(aimAt(), answer), first)).toMatchObject({ goal: { topicId: 60 } });
    const aim = aimAt(30, { isSearched: true });
    expect(run(load(aim, answer), first)).toMatchObject({ goal: { topicId: 30 } });
    expect(run(load(aimAt(), answer))).toMatchObject({ goal: { topicId: 80 } });
  });

  it('keeps the same range of rows if there is no topic to scroll to', () => {
    const start = run(load(aimAt(), { suggestedId: undefined }));
    const again = run(load(aimAt(), { length: 50, suggestedId: undefined }), start);
    expect(part(again)).toEqual([0, 18]);
    expect(again.road?.rows).toHaveLength(50);
  });

  it('keeps its rows if the load fails', () => {
    const failed = run([{ type: 'begin', aim: aimAt() }, { type: 'failure' }], first);
    expect(part(failed)).toEqual([40, 79]);
  });
});

it("numbers titles and topics in one sequence, and keeps a topic's key when its place changes", () => {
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
])('parses the idSearch %p into the topic id %p', (idSearch, id) => {
  expect(searchedTopic(idSearch)).toBe(id);
});
