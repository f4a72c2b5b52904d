import type { LevelQuestionType, LevelTestQuestion, LevelTestSections } from './records';
import { begin, goOn, linesAt, placeQuestions, questionAt } from './walk';

const section = (length: number, type: LevelQuestionType = 'knowledge3'): LevelTestQuestion[] =>
  Array.from({ length }, (_, question_id) => ({
    question_id,
    type,
    question: 'Tea?',
    answer_obfuscate: ['tea'],
    answer_right: ['tea'],
  }));

const unknown = section(1, 'from_tomorrow' as LevelQuestionType);

const test = (sections: Partial<LevelTestSections> = {}): LevelTestSections => ({
  vocabulary: section(8),
  grammar: section(6),
  listening: section(6, 'listening2'),
  pronunciation: section(2, 'speaking1'),
  advance: section(2),
  ...sections,
});

/** Answers so many questions right, then none, and tells what the learner has met on the way. */
function play(sections: LevelTestSections, right: number) {
  const walk = placeQuestions(sections);
  const met = { asked: 0, tips: 0, ends: 0 };
  let standing = begin(walk);
  while (!standing.isOver) {
    const { data, isComplete, isShowPopUp } = questionAt(walk, standing.at, standing.score);
    if (isComplete && isShowPopUp && data.type === 'speaking1') met.tips += 1;
    else if (isComplete) met.ends += 1;
    standing = goOn(walk, standing, met.asked < right ? 1 : 0);
    met.asked += 1;
  }
  return { ...met, lines: linesAt(walk, standing).map(({ title }) => title) };
}

const MAIN_LINES = ['Từ vựng', 'Ngữ pháp', 'Nghe hiểu', 'Phát âm'];
const ALL_LINES = [...MAIN_LINES, 'Nâng cao'];
const one = section(1);

it.each([
  ['13 of 20 end it', test(), 13, { asked: 22, tips: 0, ends: 1, lines: MAIN_LINES }],
  ['14 of 20 open the rest', test(), 14, { asked: 24, tips: 1, ends: 1, lines: ALL_LINES }],
  [
    'without harder questions the tip comes all the same',
    test({ advance: [] }),
    20,
    { asked: 22, tips: 1, ends: 0, lines: MAIN_LINES },
  ],
  [
    'nothing to be measured against leaves them closed',
    test({ vocabulary: one, grammar: one, listening: [] }),
    4,
    { asked: 4, tips: 0, ends: 1, lines: ['Phát âm'] },
  ],
  [
    'so do no spoken questions',
    test({ pronunciation: [] }),
    20,
    { asked: 20, tips: 0, ends: 0, lines: MAIN_LINES.slice(0, 3) },
  ],
  [
    'a lone question is asked, and answers only to the lines of the others',
    test({ vocabulary: one, grammar: [...section(3), ...unknown], listening: [] }),
    2,
    { asked: 8, tips: 1, ends: 1, lines: ['Ngữ pháp', 'Phát âm', 'Nâng cao'] },
  ],
  [
    'a test without questions is over',
    test({ vocabulary: [], grammar: [], listening: [], pronunciation: unknown }),
    0,
    { asked: 0, tips: 0, ends: 0, lines: [] },
  ],
])('%s', (_, sections, right, met) => {
  expect(play(sections, right)).toEqual(met);
});

it('keeps the order of the sections, whatever that of the reply', () => {
  const { pronunciation, vocabulary, ...others } = test();
  const { questions, lines } = placeQuestions({ pronunciation, ...others, vocabulary });
  expect(questions[0]!.section).toBe('vocabulary');
  expect(lines.map(({ begin: first, end }) => [first, end])).toEqual([
    [1, 8],
    [9, 14],
    [15, 20],
    [21, 22],
    [23, 24],
  ]);
});
