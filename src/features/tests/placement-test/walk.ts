import type { SectionLine } from '#/components/progress/GlobalGroupLinesTestLevel';

import { isAnswerable } from './questions/answerable';
import {
  SECTIONS,
  type LevelTestQuestion,
  type LevelTestSection,
  type LevelTestSections,
  type LevelTestTabProps,
} from './records';

const TITLES: Record<LevelTestSection, string> = {
  vocabulary: 'Từ vựng',
  grammar: 'Ngữ pháp',
  listening: 'Nghe hiểu',
  pronunciation: 'Phát âm',
  advance: 'Nâng cao',
};

/** The sections whose answers decide whether the harder questions follow. */
const COUNTED: readonly LevelTestSection[] = ['vocabulary', 'grammar', 'listening'];

/** The harder questions follow if the learner gets more than this share of the counted questions right. */
const STRONG = 0.65;

interface PlacedQuestion {
  data: LevelTestQuestion;
  section: LevelTestSection;
}

/** The questions of all sections in one list, and the progress lines at the top of the screen. */
export interface Walk {
  questions: PlacedQuestion[];
  lines: (SectionLine & { section: LevelTestSection })[];
}

/** How far the learner is in the test. */
export interface Standing {
  /** The index of the current question, or of the last one when the test is over. */
  at: number;
  isOver: boolean;
  /** The sum of the scores so far, from the counted sections only. */
  score: number;
}

/**
 * Lists the questions in order, with a progress line for each section. A section with only one question gets
 * no line, unless it is the section of harder questions. `isStrong` leaves that one question out of the
 * number of questions, but not out of the score.
 */
export function placeQuestions(test: LevelTestSections): Walk {
  const questions: Walk['questions'] = [];
  const lines: Walk['lines'] = [];
  for (const section of SECTIONS) {
    const asked = test[section].filter(isAnswerable);
    questions.push(...asked.map((data) => ({ data, section })));
    const { length } = asked;
    if (length < (section === 'advance' ? 1 : 2)) continue;
    const begin = (lines.at(-1)?.end ?? 0) + 1;
    lines.push({ section, title: TITLES[section], length, begin, end: begin + length - 1 });
  }
  return { questions, lines };
}

function isStrong({ lines }: Walk, score: number) {
  const spoken = lines.find(({ section }) => section === 'pronunciation');
  const counted = spoken ? spoken.begin - 1 : 0;
  return counted > 0 && score / counted > STRONG;
}

function leave(walk: Walk, at: number, score: number): Standing {
  const next = walk.questions[at + 1];
  const isOver = !next || (next.section === 'advance' && !isStrong(walk, score));
  return { at: isOver ? at : at + 1, isOver, score };
}

export const begin = (walk: Walk) => leave(walk, -1, 0);

/** Moves on from the current question. A skipped question scores nothing. */
export function goOn(walk: Walk, { at, score }: Standing, scored = 0) {
  const isCounted = COUNTED.includes(walk.questions[at]!.section);
  return leave(walk, at, isCounted ? score + scored : score);
}

/** The progress lines to show. The one for the harder questions appears when these begin. */
export const linesAt = ({ questions, lines }: Walk, { at }: Standing) =>
  lines.filter(({ section }) => section !== 'advance' || questions[at]?.section === 'advance');

/** The props for the question at an index. */
export function questionAt(
  walk: Walk,
  at: number,
  score: number,
): Omit<LevelTestTabProps, 'onSubmit'> {
  const { data, section } = walk.questions[at]!;
  // The test ends after the spoken questions, or after the harder ones if the score is high enough for them.
  const last = data.type === 'speaking1' ? 'pronunciation' : 'advance';
  return {
    data,
    isComplete: section === last && walk.questions[at + 1]?.section !== last,
    isAdvance: section === 'advance',
    isShowPopUp: isStrong(walk, score),
  };
}
