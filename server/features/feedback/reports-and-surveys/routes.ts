import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';

declare module '../../../core/learner' {
  interface Learner {
    problemReports?: unknown[];
    /** The surveys of AI features that the learner has answered. */
    savedActions?: string[];
  }
}

/**
 * Returns the problems that a learner can report. The last one must be for other problems, because the app
 * ticks it for a learner who only writes a description.
 */
const problems = (...ofFeature: string[]) => [...ofFeature, 'Màn hình bị đơ', 'Lỗi khác'];

const WORD_PROBLEMS = problems(
  'Âm thanh hoặc video không phát được',
  'Ứng dụng chấm điểm chưa đúng',
  'Nghĩa, hình ảnh hoặc đáp án bị sai',
);

const OTHER_PROBLEMS = problems(
  'Âm thanh không phát được',
  'Ứng dụng chấm điểm chưa đúng',
  'Nội dung bài học bị sai',
);

/**
 * Why learners stop a lesson. The app recognises the last option of each survey by its text, and shows a
 * text box for it.
 */
const REASONS_TO_STOP = [
  'Bài học khó quá',
  'Bài học dễ quá',
  'Mình đang không tiện nói',
  'Mình bận, lúc khác học tiếp',
  'Lý do khác',
];

const OPINIONS = ['Rất hữu ích', 'Bình thường', 'Chưa hợp với mình', 'Mình có góp ý thêm'];

const OPTIONS = new Map([
  ['learn_feed_hoc_tu', WORD_PROBLEMS],
  ['learn_feed_hoc_cum', WORD_PROBLEMS],
  [
    'learn_feed_hoc_cau_truc',
    problems(
      'Giải thích cấu trúc khó hiểu',
      'Câu ví dụ hoặc đáp án bị sai',
      'Âm thanh hoặc video không phát được',
    ),
  ],
  [
    'giao_tiep',
    problems(
      'Âm thanh hoặc video không phát được',
      'Ứng dụng nghe sai hoặc chấm điểm chưa đúng',
      'Câu, nghĩa hoặc đáp án bị sai',
    ),
  ],
  ['learn_feed_drop', REASONS_TO_STOP],
  ['learn_feed_communicate_drop', REASONS_TO_STOP],
  [
    'quibo_gpt',
    problems(
      'Quibo nghe sai câu mình nói',
      'Quibo trả lời chậm hoặc không trả lời',
      'Âm thanh không phát được',
    ),
  ],
  ['quibo_gpt_drop', REASONS_TO_STOP],
  ['ipa_course_extend_drop', REASONS_TO_STOP],
  [
    'communicate_chat_bot',
    problems('Quibo trả lời chưa đúng điều mình hỏi', 'Mình không gửi được câu trả lời'),
  ],
  [
    'club',
    problems(
      'Mình và bạn chơi không nghe thấy nhau',
      'Bạn chơi nói hoặc cư xử không phù hợp',
      'Từ, chủ đề hoặc gợi ý bị sai',
    ),
  ],
  ['sale_produce', OPINIONS],
  ['quibo_ca_nhan_hoa', OPINIONS],
]);

export const feedback: Routes = {
  'GET /learnext/api/v1/issue': ({ query }) => ({
    issue: OPTIONS.get(query.feature ?? '') ?? OTHER_PROBLEMS,
  }),

  'POST /learnext/api/v1/issue': ({ learner, body }) => {
    if (typeof body.issue_user !== 'string') throw new Refusal(100, 'The report is empty.');
    (learner.problemReports ??= []).push(JSON.parse(body.issue_user));
    return {};
  },

  'POST /kivo/api/v1/ai_conversation/save_action': ({ learner, body }) => {
    if (typeof body.action_type !== 'string') throw new Refusal(100, 'The action has no type.');
    (learner.savedActions ??= []).push(body.action_type);
    return {};
  },
};
