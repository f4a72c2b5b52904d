import type { GymHub } from '../../src/features/study-requests/gym';
import type { Call } from '../call';
import { talkStages } from '../course/topics';
import { mediaAddress, pictureOf } from '../media';
import { progressOf } from '../progress';
import type { Routes } from '../routes';
import { lessonCard } from './communication-road';

/** The vocabulary course opens once the learner has done a lesson of either road. */
const isVocabularyLocked = ({ learner }: Call) => {
  const { lessons, talks = [], missions } = progressOf(learner);
  return !lessons.length && !talks.length && !Object.keys(missions).length;
};

const hub = (call: Call): GymHub => {
  const [first] = talkStages[0]!.topics[0]!.lessons;
  const { lesson_id, type, has_outline } = lessonCard(call, first!);
  return {
    course_foundation: {
      data: [
        {
          type: 'TU_VUNG',
          name: 'Học từ vựng',
          thumbnail: pictureOf(call, 'branch-words'),
          total_quantity: 15,
          lock_popup: isVocabularyLocked(call)
            ? {
                type: 'VOCAB_COURSE_LOCK_ONBOARD',
                communicate_lesson: { lesson_id, lesson_type: type, has_outline },
              }
            : undefined,
        },
        {
          type: 'NGHE_HIEU',
          name: 'Học nghe',
          thumbnail: pictureOf(call, 'lesson-phone'),
          total_quantity: 12,
        },
        {
          type: 'IPA',
          name: 'Học phát âm',
          thumbnail: pictureOf(call, 'quibo-speaking'),
          total_quantity: 44,
        },
        {
          type: 'LONG_TIENG_VIDEO',
          name: 'Lồng tiếng',
          thumbnail: pictureOf(call, 'topic-cinema'),
          total_quantity: 8,
        },
      ],
    },
    entertainment_library: {
      data: [
        {
          id: 1,
          name: 'Từ điển phát âm',
          description: 'Tra từ, xem ví dụ và luyện nói',
          thumbnail: pictureOf(call, 'lesson-teacher'),
        },
        {
          id: 6,
          name: 'Dịch Việt - Anh',
          description: 'Nói hoặc gõ tiếng Việt',
          thumbnail: pictureOf(call, 'lesson-chat'),
          is_new: true,
        },
        {
          id: 5,
          name: 'Bộ bài học của tôi',
          description: 'Những câu bạn muốn nhớ',
          thumbnail: pictureOf(call, 'lesson-calendar'),
        },
        {
          id: 3,
          name: 'Thư viện video',
          description: 'Học qua video ngắn',
          thumbnail: pictureOf(call, 'topic-cinema'),
        },
        {
          id: 2,
          name: 'Lồng tiếng video',
          description: 'Hoá thân vào nhân vật',
          thumbnail: pictureOf(call, 'quibo-speaking'),
        },
        {
          id: 4,
          name: 'Truyện ngắn',
          description: 'Đọc và nghe truyện song ngữ',
          thumbnail: pictureOf(call, 'topic-school'),
        },
      ],
    },
    common_media_url: { url: [mediaAddress(call, 'congratulation.mp3')], version: 1 },
  };
};

export const gym: Routes = {
  'GET /kivo/api/v1/gym/course': hub,
  'GET /kivo/api/v1/gym/course/combo_lock_status': (call) => ({
    is_lock: isVocabularyLocked(call),
  }),
};
