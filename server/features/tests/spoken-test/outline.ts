/*
 * Describes a spoken test on the screen before it starts, and tells a learner who has failed too
 * often today to rest. `outlineOf` depends only on the test and the media, so it also serves to
 * list the needed pictures without a learner. `outlineFor` adds what depends on the learner.
 */
import type { TestOutline } from '../../../../src/features/tests/spoken-test/requests';
import type { Call } from '../../../core/call';
import { today } from '../../../core/days';
import type { Learner } from '../../../core/learner';
import { mediaFor, type CourseMedia } from '../../../course/media-for';
import { findTest, resultsOf, titleOf, type SpokenTest } from './tests';

/** How many times a learner can fail a test before it closes until the next day. */
const TRIES_A_DAY = 2;

/**
 * The text says “hai lần” (twice), so it has to change together with `TRIES_A_DAY`.
 */
const REST = {
  title: 'Nghỉ một chút nhé!',
  description: 'Hôm nay bạn đã thử hai lần rồi. Ôn lại vài bài, mai mình thi tiếp nha!',
};

/** Explains why the learner can't take the test again today. Undefined if they can. */
export function restFrom(learner: Learner, { id }: SpokenTest) {
  // Passed attempts and those of earlier days don't count. One failure today still allows another
  // try; the second brings the rest.
  const failed = resultsOf(learner, id).filter(({ isPassed, day }) => !isPassed && day === today());
  return failed.length < TRIES_A_DAY ? undefined : REST;
}

/**
 * A test with a level lists its parts, such as 2 parts of 3 questions for `a1Parts`. One without a
 * level shows just the total, which is 4 for `entranceParts`. The certificate line speaks of both
 * parts, so it fits only tests that have two.
 */
export function outlineOf(test: SpokenTest, media: CourseMedia): TestOutline {
  const { level, parts } = test;
  const questions = parts.flat().length;
  return {
    title: titleOf(test),
    background_image: media.backdrop('examination', 'teacher'),
    avatar: media.picture('lesson-teacher'),
    content: [
      {
        icon: media.picture('gym-words'),
        name: 'Bài thi có gì?',
        details: [
          level
            ? `${parts.length} phần, mỗi phần ${parts[0]!.length} câu hỏi`
            : `${questions} câu hỏi, từ dễ đến khó`,
          'Giám khảo hỏi bằng tiếng Anh, bạn trả lời thành tiếng',
          'Mất khoảng 3 phút',
        ],
      },
      {
        icon: media.picture('gym-sounds'),
        name: 'Làm sao để nói tốt?',
        details: [
          'Chọn chỗ yên tĩnh và nói rõ từng từ',
          'Trả lời cả câu, đừng chỉ nói một từ',
          'Nghe xong là nói ngay: phản xạ cũng được tính',
        ],
      },
      {
        icon: media.picture('level-certificate'),
        name: 'Bạn nhận được gì?',
        details: [
          level ? `Chứng chỉ ${level}, nếu bạn qua cả hai phần` : 'Trình độ nói hiện tại của bạn',
          'Nhận xét cho từng kỹ năng và những câu cần sửa',
        ],
      },
    ],
  };
}

export function outlineFor(call: Call): TestOutline {
  const test = findTest(call.query.test_id);
  return { ...outlineOf(test, mediaFor(call)), popup: restFrom(call.learner, test) };
}
