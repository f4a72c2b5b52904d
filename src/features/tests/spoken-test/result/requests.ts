import { api } from '#/services/http/client';
import { records, type Shape } from '#/store/reply-shape';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

/** The type of the entrance test. Only this test's result names the learner's level. */
export const INPUT_TEST = 'INPUT_TEST';

/** The learner's results in each skill. Levels are short texts, such as "A2". */
export interface TestSkills {
  average?: { is_show?: boolean; level?: string };
  /** The score is in percent. */
  pronunciation?: { is_show?: boolean; score?: number };
  /** The average number of seconds until the learner began to answer. */
  reflection?: { score?: number };
  grammar?: { level?: string };
  vocabulary?: { level?: string };
  extend_idea?: { level?: string };
}

export interface ExamSummary {
  summary_data?: {
    title?: string;
    subtitle?: string;
    skills?: TestSkills;
    fixed_sentences?: {
      user_sentence?: string;
      explanation?: string;
      fixed_sentence?: string;
    }[];
    improve_words?: string[];
  };
  level_test_type?: string;
  test_id?: Id;
  /** Shown only right after a test. */
  survey?: { survey_url?: string; type?: string };
}

export interface ExamHistoryItem {
  summary_id: Id;
  title?: string;
  date?: string;
}

const summary: Shape = (v) =>
  v.object({
    summary_data: v.object({
      fixed_sentences: records(v),
      improve_words: v.optional(v.array(v.string())),
    }),
  });

/** Requests the result of the test that has just ended. */
export const getSummaryTest = request('GET_SUMMARY_TEST', {
  send: (data: { conversation_id: Id; level_test_id?: Id }) =>
    api.get<ExamSummary>('level_test/summary', data),
  shape: summary,
});

/** Requests the result of an earlier test. */
export const getExamResult = request('GET_HISTORY_TEST', {
  send: (data: { summary_id: Id }) => api.get<ExamSummary>('level_test/test_history_result', data),
  shape: summary,
});

export const getExamHistory = request('GET_EXAM_HISTORY', {
  send: () => api.get<{ tests?: ExamHistoryItem[] }>('level_test/test_history'),
  shape: (v) => v.object({ tests: records(v) }),
});
