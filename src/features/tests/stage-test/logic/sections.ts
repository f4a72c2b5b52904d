import type { SectionLine } from '#/components/progress/GlobalGroupLinesTestLevel';

import type { TestQuestion } from '../records';
import type { StageTest, TestModule, TestSection } from '../requests';

/** The names of the sections on the line above the questions. */
export const mapTitle: Record<TestSection, string> = {
  vocabulary: 'Từ vựng',
  grammar: 'Ngữ pháp',
  listening: 'Nghe hiểu',
  speaking: 'Phát âm',
  make_sentence: 'Đặt câu',
};

/** A question, its section, and its place among all questions of the test, from 1. */
export interface PlacedQuestion {
  data: TestQuestion;
  type: TestSection;
  place: number;
}

interface Walk {
  module: PlacedQuestion[];
  data_line: SectionLine[];
}

/**
 * The sections in one row, for the start, another attempt and the look back. A section whose first and
 * last questions are passed is left out; it keeps its line.
 */
export function placeQuestions(sections: StageTest | TestModule = {}, isDetail = false): Walk {
  const module: PlacedQuestion[] = [];
  const data_line: SectionLine[] = [];

  for (const [key, questions] of Object.entries(sections)) {
    if (!Array.isArray(questions) || !questions.length) continue;
    const type = key as TestSection;
    const end = data_line.at(-1)?.end ?? 0;
    data_line.push({
      title: mapTitle[type],
      length: questions.length,
      begin: end + 1,
      end: end + questions.length,
    });
    const isDone = questions[0].is_pass && questions.at(-1).is_pass;
    if (isDone && !isDetail) continue;
    questions.forEach((data, index) => module.push({ data, type, place: end + index + 1 }));
  }
  return { module, data_line };
}
