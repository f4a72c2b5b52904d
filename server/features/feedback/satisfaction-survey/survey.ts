import type {
  SatisfactionPage,
  SatisfactionSurvey,
} from '../../../../src/features/feedback/satisfaction-survey/records';
import type { Learner } from '../../../core/learner';

declare module '../../../core/learner' {
  interface Learner {
    /** The learner's answers in the survey after a lesson, by the kind of page. */
    opinions?: Record<string, unknown>;
  }
}

const OPINIONS: SatisfactionPage[] = [
  {
    screen_type: 'SATISFACTION_LEVEL',
    title: 'Bạn thấy <JadeGreen>bài học vừa rồi</JadeGreen> thế nào?',
    description: 'Mức độ hài lòng',
  },
  {
    screen_type: 'INTEREST_LEVEL',
    title: 'Cuộc trò chuyện qua video có <JadeGreen>thú vị</JadeGreen> không?',
    description: 'Mức độ thú vị',
  },
  {
    screen_type: 'DIFFICULTY_LEVEL',
    title: 'Bài học <JadeGreen>khó hay dễ</JadeGreen> với bạn?',
    description: 'Độ khó',
  },
  {
    screen_type: 'IS_PRACTICAL_SCENARIO',
    title: 'Bạn có gặp tình huống này <JadeGreen>ngoài đời</JadeGreen> không?',
  },
  {
    screen_type: 'IMPROVEMENT_FEEDBACK',
    title: 'Chúng mình nên làm gì để bài học <JadeGreen>hay hơn</JadeGreen>?',
  },
];

const JOB: SatisfactionPage = {
  screen_type: 'JOB',
  title: 'Bạn đang làm <JadeGreen>công việc gì</JadeGreen>?',
  data: [
    { answer: 'Học sinh, sinh viên', submit_answer: 'STUDENT' },
    { answer: 'Nhân viên văn phòng', submit_answer: 'OFFICE' },
    { answer: 'Bán hàng, dịch vụ', submit_answer: 'SERVICE' },
    { answer: 'Kỹ thuật, công nghệ', submit_answer: 'TECHNOLOGY' },
    { answer: 'Công việc khác', submit_answer: 'OTHER' },
  ],
};

/**
 * Returns the questions that the learner hasn't answered yet. The one about the job comes last, in a survey
 * of its own.
 */
export function surveyFor({ opinions = {} }: Learner): SatisfactionSurvey | undefined {
  const isOpen = ({ screen_type = '' }: SatisfactionPage) => !(screen_type in opinions);
  const open = OPINIONS.filter(isOpen);
  const screens = open.length ? open : [JOB].filter(isOpen);
  if (!screens.length) return undefined;
  return {
    screens,
    summary_title: 'Cảm ơn bạn rất nhiều!',
    summary_description: 'Ý kiến của bạn giúp các bài học sau hay hơn.',
  };
}
