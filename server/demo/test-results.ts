import { daysAgo } from '../core/days';
import { ENTRANCE_TEST, type TestResult } from '../features/tests/spoken-test/tests';

/** Stands in for the id of the talk in a test, because the talks of these tests weren't stored. */
const NO_TALK = 0;

/** The result of the entrance test that the account took before its first lesson. */
export const entranceResult: TestResult = {
  id: 1,
  testId: ENTRANCE_TEST,
  conversationId: NO_TALK,
  isPassed: false,
  day: daysAgo(14),
  summary: {
    test_id: ENTRANCE_TEST,
    level_test_type: 'INPUT_TEST',
    summary_data: {
      title: 'Bạn đã dám nói rồi!',
      subtitle: 'Đó là điều khó nhất. Mình bắt đầu học nhé!',
      skills: {
        average: { is_show: true, level: 'A1' },
        pronunciation: { is_show: true, score: 64 },
        reflection: { score: 5 },
        grammar: { level: 'A1' },
        vocabulary: { level: 'A1' },
      },
      fixed_sentences: [
        {
          user_sentence: 'I want drink coffee.',
          fixed_sentence: "I'd like a coffee, please.",
          explanation: 'Sau “want” phải có “to”. Khi gọi đồ uống, “I’d like” còn lịch sự hơn.',
        },
      ],
      improve_words: ['coffee', 'drink'],
    },
  },
};

const A1_TEST = 2;

/** The result of the test with which the account earned its A1 certificate. */
export const a1Result: TestResult = {
  id: 2,
  testId: A1_TEST,
  conversationId: NO_TALK,
  isPassed: true,
  day: daysAgo(1),
  summary: {
    test_id: A1_TEST,
    level_test_type: 'LEVEL_TEST',
    summary_data: {
      title: 'Chúc mừng bạn đạt A1!',
      subtitle: 'Chứng chỉ A1 đã là của bạn.',
      skills: {
        pronunciation: { is_show: true, score: 82 },
        reflection: { score: 3 },
        grammar: { level: 'A1' },
        vocabulary: { level: 'A1' },
      },
      fixed_sentences: [
        {
          user_sentence: 'I very like football.',
          fixed_sentence: 'I love playing football.',
          explanation: '“Very” không đứng trước động từ. Muốn nói “rất thích”, bạn dùng “love”.',
        },
      ],
      improve_words: ['football', 'student'],
    },
  },
};
