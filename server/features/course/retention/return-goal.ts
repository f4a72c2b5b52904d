import type { GoalOption, ReturnGoal } from '../../../../src/features/course/retention/records';

const SWIPES: GoalOption['sliding_description'] = [
  { pending: 'Vuốt để hứa nhé', complete: 'Hứa rồi đó!' },
  { pending: 'Thêm lần nữa nào', complete: 'Chắc hơn rồi!' },
  { pending: 'Lần cuối nè', complete: 'Khắc ghi rồi!' },
];

const everyWeek = (days: number, text = `${days} ngày một tuần`): GoalOption => ({
  text,
  submit_text: `${days}_days_a_week`,
  sliding_description: SWIPES,
});

export const RETURN_GOAL: ReturnGoal = {
  title: 'Đều đặn là <b>bí quyết</b> để nói giỏi',
  repeating_title: 'Vuốt <b>3 lần</b> để khắc ghi mục tiêu nhé',
  question: 'Mục tiêu của bạn',
  target_prefix: 'Mình sẽ học',
  target: [everyWeek(3), everyWeek(5), everyWeek(7, 'Mỗi ngày')],
  target_repetition: { description: 'Nhắc lại <b>ba lần</b> để nhớ lâu hơn nhé!' },
};
