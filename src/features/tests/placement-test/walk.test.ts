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

/**
 * Answers the first `right` questions of the test correctly, and all others wrongly. Returns how many
 * questions were asked, how many of them announced harder ones (`tips`) or were marked as the last (`ends`),
 * and the progress lines at the end.
 */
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
  [
    'ends early after 13 right answers of 20',
    test(),
    13,
    { asked: 22, tips: 0, ends: 1, lines: MAIN_LINES },
  ],
  [
    'continues with the harder questions after 14 right answers of 20',
    test(),
    14,
    { asked: 24, tips: 1, ends: 1, lines: ALL_LINES },
  ],
  [
    'announces harder questions even if there are none',
    test({ advance: [] }),
    20,
    { asked: 22, tips: 1, ends: 0, lines: MAIN_LINES },
  ],
  [
    'skips the harder questions if the sections that decide about them are too short',
    test({ vocabulary: one, grammar: one, listening: [] }),
    4,
    { asked: 4, tips: 0, ends: 1, lines: ['Phát âm'] },
  ],
  [
    'skips the harder questions if there are no spoken ones',
    test({ pronunciation: [] }),
    20,
    { asked: 20, tips: 0, ends: 0, lines: MAIN_LINES.slice(0, 3) },
  ],
  [
    'asks the only question of a section, but shows no line for it',
    test({ vocabulary: one, grammar: [...section(3), ...unknown], listening: [] }),
    2,
    { asked: 8, tips: 1, ends: 1, lines: ['Ngữ pháp', 'Phát âm', 'Nâng cao'] },
  ],
  [
    'is over at once if there are no questions',
    test({ vocabulary: [], grammar: [], listening: [], pronunciation: unknown }),
    0,
    { asked: 0, tips: 0, ends: 0, lines: [] },
  ],
])('%s', (_, sections, right, met) => {
  expect(play(sections, right)).toEqual(met);
});

it('plays the sections in their fixed order, whatever order the reply has', () => {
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
