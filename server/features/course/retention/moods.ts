import type {
  EmotionOption,
  RetentionEmotion,
} from '../../../../src/features/course/retention/records';
import { pictureOf, type Asker } from '../../../core/media';

/**
 * The moods that the learner can choose from. For a bad one, they also choose a reason, and the home screen
 * then shows them a few kind words from Quibo.
 */
export const moods = (asker: Asker): RetentionEmotion => ({
  avatar: pictureOf(asker, 'quibo-mood-3'),
  description: 'Học xong rồi! Giờ bạn thấy thế nào?',
  emotions: [
    {
      type: 'POSITIVE_HIGH_ENERGY',
      description: 'Hào hứng',
      response: 'Tuyệt quá! Giữ ngọn lửa này nhé!',
    },
    {
      type: 'NEGATIVE_HIGH_ENERGY',
      description: 'Bực bội',
      response: 'Quibo nghe đây. Chuyện gì làm bạn bực thế?',
      reasons: [
        'Bài học hơi khó',
        'Mình nói mãi chưa đúng',
        'Xung quanh ồn quá',
        'Chuyện ngoài bài học',
      ],
      popup: {
        avatar: pictureOf(asker, 'quibo-speaking'),
        text: 'Hít một hơi thật sâu nào. Chỗ nào chưa trôi, mai mình cùng gỡ nhé!',
      },
    },
    {
      type: 'POSITIVE_LOW_ENERGY',
      description: 'Thư thái',
      response: 'Nhẹ nhàng mà vẫn tiến bộ. Thích ghê!',
    },
    {
      type: 'NEGATIVE_LOW_ENERGY',
      description: 'Mệt mỏi',
      response: 'Bạn vất vả rồi. Điều gì làm bạn mệt vậy?',
      reasons: [
        'Hôm nay nhiều việc quá',
        'Mình thiếu ngủ',
        'Mình thấy tiến bộ chậm',
        'Mình chỉ cần nghỉ một chút',
      ],
      popup: {
        avatar: pictureOf(asker, 'quibo-wink'),
        text: 'Mệt mà bạn vẫn học xong, giỏi lắm! Nghỉ một chút rồi mình gặp lại nhé.',
      },
    },
  ] satisfies EmotionOption[],
});
