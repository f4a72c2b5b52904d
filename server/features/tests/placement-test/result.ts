import type {
  LevelTestSection,
  LevelTestSections,
} from '../../../../src/features/tests/placement-test/records';
import type { LevelTestSummary } from '../../../../src/features/tests/placement-test/requests';
import { sum } from '../../../core/sum';
import { LEVELS } from '../../onboarding/first-questions/questions';

/** The score of each answer, from 0 to 1, by the id of its question. */
export type Scores = Record<string, number>;

/** The tested skills, each with advice on how to improve it. */
const SKILLS = [
  { name: 'vocabulary', task: 'Học thêm từ mới theo chủ đề' },
  { name: 'grammar', task: 'Luyện đặt câu theo từng mẫu câu' },
  { name: 'listening', task: 'Nghe hội thoại ngắn mỗi ngày' },
  { name: 'pronunciation', task: 'Đọc to từng câu, sửa âm chưa rõ' },
] as const;

/** What the result calls the onboarding's `LEVELS`, in the same order. */
const NAMES = ['A1', 'A2', 'B1'];

/** The lowest mean score for the second level, in percent. It is so high that guessing isn't enough. */
const FIRST_LEVEL = 40;

/**
 * The index of the learner's level. The last level requires right answers to all of the harder questions.
 */
function levelOf(mean: number, advanced: number) {
  if (advanced === 100) return 2;
  return mean < FIRST_LEVEL ? 0 : 1;
}

/** The result of an attempt. Questions without an answer count as wrong. */
export function summaryOf(questions: LevelTestSections, answers: Scores): LevelTestSummary {
  const percentIn = (section: LevelTestSection) => {
    const scores = questions[section].map(({ question_id }) => answers[question_id] ?? 0);
    return Math.round((sum(scores) / scores.length) * 100);
  };
  const skills = SKILLS.map((skill) => ({ ...skill, score: percentIn(skill.name) }));
  const mean = sum(skills.map(({ score }) => score)) / skills.length;
  const level = levelOf(mean, percentIn('advance'));
  const weakest = skills.toSorted((one, other) => one.score - other.score).slice(0, 2);
  return {
    ...Object.fromEntries(skills.map(({ name, score }) => [`${name}_score`, score])),
    convert_score: {
      level: NAMES[level],
      level_route_symbol: LEVELS[level]?.submit_answer,
      improve_task: weakest.map(({ task }) => task),
    },
  };
}
