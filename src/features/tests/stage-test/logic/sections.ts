import type { SectionLine } from '#/components/progress/GlobalGroupLinesTestLevel';

import type { TestQuestion } from '../records';
import type { StageTest, TestModule, TestSection } from '../requests';

/** The titles of the sections, for the progress lines above the questions. @public */
export const mapTitle: Record<TestSection, string> = {
  vocabulary: 'Từ vựng',
  grammar: 'Ngữ pháp',
  listening: 'Nghe hiểu',
  speaking: 'Phát âm',
  make_sentence: 'Đặt câu',
};

/** A question with its section and its number in the whole test, counted from 1. */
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
 * Lists the questions of all sections, with a progress line for each section. When the learner continues a
 * test, a section whose first and last questions are passed keeps its line, but its questions are left out.
 * When they look back at the test (`isDetail`), all questions are listed.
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
