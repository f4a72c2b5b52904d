import { api } from '#/services/http/client';
import { records, type Shape } from '#/store/reply-shape';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

/** The entrance test. It alone tells the learner's level. */
export const INPUT_TEST = 'INPUT_TEST';

/** Levels are short texts, such as "A2". */
export interface TestSkills {
  average?: { is_show?: boolean; level?: string };
  /** In percent. */
  pronunciation?: { is_show?: boolean; score?: number };
  /** Seconds until the learner begins to answer. */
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
  /** Only right after a test. */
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

/** Right after a test. */
export const getSummaryTest = request('GET_SUMMARY_TEST', {
  send: (data: { conversation_id: Id; level_test_id?: Id }) =>
    api.get<ExamSummary>('level_test/summary', data),
  shape: summary,
});

/** Of an earlier test. */
export const getExamResult = request('GET_HISTORY_TEST', {
  send: (data: { summary_id: Id }) => api.get<ExamSummary>('level_test/test_history_result', data),
  shape: summary,
});

export const getExamHistory = request('GET_EXAM_HISTORY', {
  send: () => api.get<{ tests?: ExamHistoryItem[] }>('level_test/test_history'),
  shape: (v) => v.object({ tests: records(v) }),
});
