/*
 * Plays lists of events through `play` and checks the story that comes out and the happenings told
 * on the way. `playAll` threads the story from event to event, and its `from` argument lets a test
 * continue from the story of an earlier run. Worlds come from the shared `ready`, from
 * `worldWhere`, which swaps in Ben's stages and the quests, or from a spread of `ready` with other
 * dialogues. The last tests call the score helpers directly, without a story.
 */
import { readWorld, type World } from '../read-world';
import type { DialogueStage, DialogueVariant, Effects, Quest, RolePlayWorld } from '../records';
import { tinyWorld } from '../tiny-world';
import {
  findBand,
  isTopScore,
  newStory,
  play,
  type Happening,
  type Story,
  type StoryEvent,
} from './story';

const ready = readWorld(tinyWorld);

/**
 * The name must exist in the world: `find` would otherwise give undefined, and `begin` would throw
 * on reading its `type`.
 */
const who = (world: World, name: string) =>
  world.elements.find(({ resource_id }) => resource_id === name)!;

/** Plays events one after another. Returns the story at the end, and everything that has happened. */
function playAll(world: World, events: StoryEvent[], from: Story = newStory(world)) {
  // `play` begins each event with an empty list of happenings, so they have to be gathered here
  // across events.
  const happened: Happening[] = [];
  const story = events.reduce((before, event) => {
    const next = play(world, before, event);
    happened.push(...next.happenings);
    return next.story;
  }, from);
  return { story, happened, types: happened.map(({ type }) => type) };
}

const goOn: StoryEvent = { type: 'goOn' };
const talkTo = (name: string, world = ready): StoryEvent => ({
  type: 'talk',
  character: who(world, name),
});
/**
 * Undefined when no talk is open, during a free talk, and for a stage without lines.
 */
const says = ({ talk }: Story) => talk?.stage?.message?.[talk.line]?.text;

/** A world in which Ben's dialogue has these stages, or these variants. */
function worldWhere({
  stages = [],
  conditions = [{ condition: 'default', stages }],
  quests = {},
}: {
  stages?: DialogueStage[];
  conditions?: DialogueVariant[];
  quests?: Record<string, Quest>;
}) {
  // This is the server's shape, where quests and dialogues are nested one level deeper than in the
  // `World` that `readWorld` returns.
  const record: RolePlayWorld = {
    ...tinyWorld,
    quests: { quests },
    dialogues: { dialogues: { 'small-talk': { conditions } } },
  };
  return readWorld(record);
}

const afterEffects = (...all: Effects[]) => {
  // The stages just let the talk open, since `begin` needs a first stage. The effects are applied
  // by the answers in `choose`. Each answer names no next stage and so closes the talk, which is
  // why the next one needs a new `talkTo`.
  const stages = all.map((effects) => ({ effects }));
  const world = worldWhere({ stages });
  const choose = (effects: Effects): StoryEvent[] => [
    talkTo('ben', world),
    { type: 'answer', choice: { effects } },
  ];
  return playAll(world, all.flatMap(choose));
};

test('a quest goes from one person to the next, and ends with a card', () => {
  const asked = playAll(ready, [
    talkTo('ann'),
    goOn,
    { type: 'answer', choice: { nextStage: 1 } },
    goOn,
  ]);
  expect(asked.story.characterActive).toEqual(['ben']);
  expect(asked.types).toEqual(['closed']);

  const done = playAll(ready, [talkTo('ben'), goOn], asked.story);
  // The order is that of `complete` followed by `close`. The new quest starts before the card is
  // told, and the talk closes last.
  expect(done.happened).toEqual([
    { type: 'end_quest', quest: 'visit' },
    { type: 'start_quest', quest: 'return' },
    { type: 'finished', card: { condition: 'default', title: 'Done' } },
    { type: 'closed' },
  ]);
  expect(done.story.characterActive).toEqual(['ann']);
  // Ben no longer has a quest for the learner, so he speaks his own dialogue again, in the variant for the
  // effect `visited`.
  expect(says(playAll(ready, [talkTo('ben')], done.story).story)).toBe('Ben is happy.');
});

test.each([
  [{ won: true }, 'Won'],
  [{ won: false }, 'Done'],
  [{ won: true, later: true }, 'Won'],
])('a quest that is completed with the effects %j shows the card "%s"', (effects, title) => {
  // Without a message the first line already counts as the last, so a single `goOn` completes the
  // stage. The effects are applied before the card is chosen: `won` picks its own card, an effect
  // without a card is skipped, and with no match the first card is used.
  const stage = { onComplete: 'questCompleted', effects };
  const world = {
    ...ready,
    dialogues: { ask: { conditions: [{ condition: 'default', stages: [stage] }] } },
  };
  const { happened } = playAll(world, [talkTo('ann', world), goOn]);
  expect(happened).toContainEqual({ type: 'finished', card: expect.objectContaining({ title }) });
});

test('effects are sorted by when they were last switched on', () => {
  // Switching on an effect again moves it to the end: [a], then [a, b], then [b, a].
  expect(afterEffects({ a: true }, { b: true }, { a: true }).story.effects).toEqual(['b', 'a']);
  // Switching off removes `b`, and switching off `c`, which was never on, changes nothing.
  const { story } = afterEffects({ a: true }, { b: true }, { b: false }, { c: false });
  expect(story.effects).toEqual(['a']);
});

test.each([
  [['rain', 'sunny'], 'It rains.'],
  [[], 'Hello.'],
  [['sunny'], 'Hello.'],
])('with the effects %j Ben says "%s"', (effects, text) => {
  // `sunny` has no variant here. In the first row it is the latest effect, yet `rain` still wins,
  // and on its own it falls back to the default.
  const conditions = [
    { condition: 'default', stages: [{ message: [{ text: 'Hello.' }] }] },
    { condition: 'rain', stages: [{ message: [{ text: 'It rains.' }] }] },
  ];
  const world = worldWhere({ conditions });
  const story = { ...newStory(world), effects };
  expect(says(playAll(world, [talkTo('ben', world)], story).story)).toBe(text);
});

const startedBy = (effect: string): Quest => ({
  trigger: { effectApplied: effect },
  stages: [{ resource_id: 'ben', dialogue: 'small-talk' }],
});

test.each([
  ['a stage starts the quest for its last effect, even if it switches that effect off', {}, 'y'],
  [
    'a completed quest starts the quests for all effects that it switches on',
    { onComplete: 'questCompleted' },
    'x',
  ],
])('%s', (_, more, started) => {
  // The order of the keys matters. Without `onComplete`, `follow` looks at the last key alone,
  // `y`, whatever its value. With `questCompleted`, `complete` looks for true values, so `x`
  // starts its quest and `y` doesn't.
  const effects = { x: true, y: false };
  const quests = { x: startedBy('x'), y: startedBy('y') };
  const world = worldWhere({ stages: [{ ...more, effects }], quests });
  const { happened, story } = playAll(world, [talkTo('ben', world), goOn]);
  expect(happened.filter(({ type }) => type === 'start_quest')).toEqual([
    { type: 'start_quest', quest: started },
  ]);
  expect(story.held.ben).toMatchObject({ idQuestActive: started });
});

describe('what follows a tap', () => {
  // Ben's first stage has one line and leads to index 1, so a single tap arrives at the stage
  // under test.
  const second = (stage: DialogueStage) =>
    worldWhere({ stages: [{ message: [{ text: 'One' }], nextStage: 1 }, stage] });
  const tapped = (stage: DialogueStage) => {
    const world = second(stage);
    return playAll(world, [talkTo('ben', world), goOn]);
  };

  // `lead` treats `quibo` alone as special, so an unknown function is shown like an ordinary
  // stage.
  test.each([undefined, 'check_speak_asr', 'something_new'])(
    'a stage with the function %s is shown',
    (open_function) => {
      const { story, types } = tapped({ open_function, message: [{ text: 'Two' }] });
      expect(says(story)).toBe('Two');
      expect(types).toEqual([]);
    },
  );

  test('a free talk takes over, and its verdict chooses what follows', () => {
    const stage = { open_function: 'quibo', choices: [{ nextStage: 0 }, { effects: { a: true } }] };
    const world = second(stage);
    const begun = playAll(world, [talkTo('ben', world), goOn]);
    expect(begun.happened).toEqual([{ type: 'freeTalk', stage }]);
    // The talk itself stays open without a stage. `take` ignores a verdict when there is no talk.
    expect(begun.story.talk?.stage).toBeUndefined();

    // Each verdict starts from the same story, which works because `play` returns a new story and
    // leaves the old one unchanged.
    const judge = (verdict: unknown) =>
      playAll(world, [{ type: 'judged', stage, verdict }], begun.story);
    expect(says(judge(0).story)).toBe('One');
    expect(judge(1)).toMatchObject({ types: ['closed'], story: { effects: ['a'] } });
    // An undefined verdict becomes NaN as an index, so no choice is found and the talk closes.
    expect(judge(undefined).types).toEqual(['closed']);
  });

  test('a stage without lines needs no more than one tap', () => {
    const world = worldWhere({ stages: [{ nextStage: 1 }, { message: [{ text: 'Two' }] }] });
    expect(says(playAll(world, [talkTo('ben', world), goOn]).story)).toBe('Two');
  });

  test.each([
    [2, 'Out of length, please Next'],
    ['', undefined],
  ] as const)('the talk closes if an answer leads to no stage (%j)', (nextStage, title) => {
    // With two stages the valid indexes are 0 and 1, so 2 is the first one to raise the alert. An
    // empty string counts as no next stage and closes the talk quietly.
    const world = worldWhere({ stages: [{}, {}] });
    const { happened } = playAll(world, [
      talkTo('ben', world),
      { type: 'answer', choice: { nextStage } },
    ]);
    expect(happened).toEqual([...(title ? [{ type: 'alert', title }] : []), { type: 'closed' }]);
  });

  test('an answer may lead to its own stage again, which then starts from its first line', () => {
    const world = worldWhere({ stages: [{ message: [{ text: 'One' }, { text: 'Two' }] }] });
    const first = playAll(world, [talkTo('ben', world), goOn]).story;
    const again = playAll(world, [{ type: 'answer', choice: { nextStage: 0 } }], first).story;
    expect(says(again)).toBe('One');
    // Moving to the second line leaves `showing` at 1. The answer shows the stage anew and raises
    // it to 2.
    expect(again.showing).toBe(first.showing + 1);
  });
});

test('a person with nothing to say starts no talk', () => {
  // Ben has no quest marker at the start, so his own dialogue is looked up, and the alert names a
  // `Dialogue` rather than a `Dialogue_QUEST`.
  const world = { ...ready, dialogues: {} };
  expect(playAll(world, [talkTo('ben', world)]).happened).toEqual([
    { type: 'alert', title: 'Not found the Dialogue with id small-talk' },
  ]);
  // A character without a dialogue id makes `begin` return before any lookup, hence no alert
  // either.
  const silent = { type: 'talk', character: { resource_id: 'ben', type: 'character' } } as const;
  const { types, story } = playAll(ready, [silent]);
  expect(types).toEqual([]);
  expect(story.talk).toBeUndefined();
});

test.each([
  [85, 2, true],
  [60, 1, false],
  [49, 0, false],
])('a score of %i takes choice %i', (score, place, isTop) => {
  // Both ends of a range belong to it, so 49 still takes the first choice. The top score begins at
  // 80, the highest `start`.
  const choices = [
    { score: { start: 0, end: 49 } },
    { score: { start: 50, end: 79 } },
    { score: { start: 80, end: 100 } },
  ];
  expect(findBand({ choices }, score)).toBe(choices[place]);
  expect(isTopScore({ choices }, score)).toBe(isTop);
});

test('a score between the ranges of two choices takes none', () => {
  // 50 is above the first range's end, 40, and below the second's start, 60. No nearest range is
  // picked.
  const choices = [{ score: { start: 0, end: 40 } }, { score: { start: 60, end: 100 } }];
  expect(findBand({ choices }, 50)).toBeUndefined();
});
