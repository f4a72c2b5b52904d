import type { Id } from '#/utils/id';

import type { ListenFinishResult } from '../records';

/** The texts of the two buttons with which the learner accepts or declines what `ModalUnLock` offers. */
export function getTitleButtonNext(
  { is_stage_up, focus_stage_id }: ListenFinishResult,
  stageId?: Id,
) {
  if (is_stage_up) return { primary: 'Lên cấp thôi!', secondary: 'Để sau' };
  return {
    primary: isLowest(stageId) ? 'Nạp từ vựng' : `Về cấp độ ${focus_stage_id ?? ''}`.trim(),
    secondary: `Tiếp tục cấp độ ${stageId ?? ''}`.trim(),
  };
}

/** Whether this is the lowest stage. If it is too hard, only learning more words helps. */
export const isLowest = (stageId?: Id) => Number(stageId) === 1;

/**
 * The score to assume if the real one is unknown, so that the learner is neither praised much nor consoled.
 */
const UNKNOWN = 50;

/** The title and text for a score from 0 to 100. The score is undefined if the server hasn't sent it. */
export function praiseFor(score = UNKNOWN) {
  if (score >= 90) {
    return {
      title: 'Xịn ghê',
      text: 'Ước gì có nhiều sao hơn để khen ngợi thành tích của bạn',
    };
  }
  if (score > 30) {
    return {
      title: 'Khá đấy',
      text: 'Cùng nhau ôn luyện thêm chút nữa cho hoàn hảo nha :3',
    };
  }
  return {
    title: 'Không sao',
    text: 'Chúng mình cùng nhau ôn luyện để có thể đạt kết quả tốt hơn nhé',
  };
}
