import type { Id } from '#/utils/id';

import type { ListenFinishResult } from '../records';

/** The two buttons under the news of another stage. */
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

/** From there, only more words can help. */
export const isLowest = (stageId?: Id) => Number(stageId) === 1;

/** Neither praised nor consoled. */
const UNKNOWN = 50;

/** What is said to a score from 0 to 100, or to one that the server has not told. */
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
