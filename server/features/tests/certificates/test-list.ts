import type {
  CertificateTest,
  CertificateTestList,
  TestLockPopup,
} from '../../../../src/features/tests/certificates/requests';
import type { Call } from '../../../core/call';
import { pictureOf, type Asker } from '../../../core/media';
import { Refusal } from '../../../core/refusal';
import { ENTRANCE_TEST, findTest, passOf, resultsOf, titleOf } from '../spoken-test/tests';
import { levelTests, openTopics, testStatus, type LevelTest } from './levels';

const entranceTest = (asker: Asker): CertificateTest => ({
  test_id: ENTRANCE_TEST,
  title: titleOf(findTest(ENTRANCE_TEST)),
  description: 'Tìm trình độ của bạn',
  thumbnail: pictureOf(asker, 'gym-sounds'),
  status: resultsOf(asker.learner, ENTRANCE_TEST).length ? 'RE_TEST' : 'ENABLE',
});

const levelTest = (asker: Asker, test: LevelTest): CertificateTest => ({
  test_id: test.id,
  title: titleOf(test),
  description: `Nhận chứng chỉ ${test.level}`,
  thumbnail: pictureOf(asker, `badge-${test.level.toLowerCase()}`),
  status: testStatus(asker.learner, test),
  summary_id: passOf(asker.learner, test.id)?.id,
});

export const testList = (call: Call): CertificateTestList => ({
  has_test_result: !!call.learner.testResults?.length,
  groups: [
    { title: 'Trước khi học', tests: [entranceTest(call)] },
    { title: 'Sau mỗi cấp độ', tests: levelTests.map((test) => levelTest(call, test)) },
  ],
});

const MOST_TOPICS = 4;

/** Explains what the learner still has to complete before a test opens. */
export function testLock(call: Call): TestLockPopup {
  const test = levelTests.find(({ id }) => id === Number(call.query.test_id));
  if (!test) throw new Refusal(100, 'Không tìm thấy bài kiểm tra này.');
  const topics = openTopics(call.learner, test.level);
  if (!topics.length) throw new Refusal(100, 'Bài kiểm tra này đã mở rồi. Bạn vào thi nhé!');
  return {
    title: `Sắp tới bài kiểm tra ${test.level} rồi!`,
    description: `Bạn còn ${topics.length} tình huống ${test.level} chưa học xong. Mình học tiếp nhé?`,
    communicate_topics: topics.slice(0, MOST_TOPICS).map(({ id, name, picture }) => ({
      topic_id: id,
      name,
      thumbnail: pictureOf(call, `topic-${picture}`),
    })),
  };
}
