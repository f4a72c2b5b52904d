import type { AnswerFeedback } from '../route-params';

/** The feedback for a learner who couldn't answer. */
export const SKIPPED: AnswerFeedback = {
  title: 'Không sao đâu bạn ơi!',
  description:
    'Quibo cùng phương pháp học cụm sẽ giúp bạn trả lời đúng <JadeGreen>chỉ trong 3s đầu tiên</JadeGreen>.\n\nCùng thử nhé!',
  text_answer: '',
};
