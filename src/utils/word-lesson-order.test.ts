import {
  getFirstIndex,
  handleFormatDataLearnFeed,
  indexUpLearWord,
  indexUpStepLearnWord,
  type LearnWordIndex,
} from './word-lesson-order';

const item = (...kinds: string[]) => kinds.map((type, id) => [{ type, id }]);
const at = (indexNow: number, step: number, flow = 0): LearnWordIndex => ({ indexNow, step, flow });
const kindsOf = (lesson: ReturnType<typeof handleFormatDataLearnFeed>) =>
  lesson.map((group) => group.map((phase) => phase.map(([variant]) => variant?.type)));

const VIDEO = 'LEARN_LISTEN_VIDEO_WORD';

it('puts the exercises of an item into teaching order', () => {
  const words = item(
    'PRACTICE_PHRASE_LEVEL_4',
    'LEARN_GUESSING_SENTENCE_WORD',
    VIDEO,
    'LEARN_SPEAKING_WORD',
    'LEARN_SENTENCE_CODE_SWITCHING_WORD',
    'LEARN_LISTEN_ARRANGE_WORD',
    'LEARN_LISTEN_ARRANGE_WORD_SPEAK_MODE',
    'LEARN_DRAG_DROP_WORD',
    'LEARN_TRANSLATE_WORD',
    'CODE_SWITCHING_WORD',
    'PRACTICE_WORD',
  );
  expect(kindsOf(handleFormatDataLearnFeed([[[], ...words]]))).toEqual([
    [
      ['LEARN_SENTENCE_CODE_SWITCHING_WORD', 'LEARN_LISTEN_ARRANGE_WORD', 'LEARN_SPEAKING_WORD'],
      ['LEARN_DRAG_DROP_WORD', 'LEARN_GUESSING_SENTENCE_WORD'],
      [],
      ['PRACTICE_PHRASE_LEVEL_4', 'PRACTICE_WORD'],
    ],
    [[], [], [VIDEO], []],
  ]);
});

it.each([
  ['reviews only', [item('PRACTICE_WORD')], at(0, 3)],
  ['videos only', [item(VIDEO), item(VIDEO)], at(2, 2)],
  ['no exercises', undefined, at(1, 0)],
])('finds the first exercise of a lesson with %s', (_, items, cursor) =>
  expect(getFirstIndex(handleFormatDataLearnFeed(items))).toEqual(cursor),
);

describe('the way through a lesson', () => {
  const first = ['LEARN_SENTENCE_CODE_SWITCHING_WORD', 'LEARN_SPEAKING_WORD'];
  const lesson = handleFormatDataLearnFeed([
    item(...first, 'LEARN_DRAG_DROP_WORD', 'PRACTICE_WORD', 'PRACTICE_WORD_LEVEL_2'),
    item(...first, 'LEARN_DRAG_DROP_WORD'),
    item(...first, VIDEO),
  ]);

  it('visits every exercise once, and ends behind the last group', () => {
    const visited = [];
    let cursor = getFirstIndex(lesson);
    while (cursor.indexNow < lesson.length) {
      visited.push(Object.values(cursor).join(''));
      cursor = indexUpLearWord(lesson, cursor);
    }
    expect(visited.join(' ')).toBe('000 001 010 030 031 100 101 110 200 201 320');
    expect(cursor).toEqual(at(4, 0));
  });

  it.each([
    ['from the first pass to the reviews', at(0, 0, 1), at(0, 3)],
    ['from the first pass to the next item if there are no reviews', at(1, 0), at(2, 0)],
    ['from the second pass to the reviews', at(0, 1), at(0, 3)],
    ['from the reviews to the next item', at(0, 3, 1), at(1, 0)],
    ['from the start of the lesson to the reviews if there is no cursor yet', undefined, at(0, 3)],
  ])('skips %s', (_, from, to) => expect(indexUpStepLearnWord(lesson, from)).toEqual(to));
});
