import type { HomePopup } from '../../../../src/features/course/learn-feed/topics';
import type { CertificatePopup } from '../../../../src/features/tests/certificates/route-params';
import { pictureOf, type Asker } from '../../../core/media';
import { passOf } from '../spoken-test/tests';
import { certificateOf } from './level-certificates';
import { levelTests, testStatus, type LevelTest } from './levels';

/** The badge of a level, in the size that popups need. */
const badgeOf = (asker: Asker, { level }: LevelTest) =>
  pictureOf(asker, `badge-${level.toLowerCase()}-large`);

const newCertificate = (asker: Asker, test: LevelTest) =>
  ({
    type: 'LEVEL_CERTIFICATE',
    level: test.level,
    level_badge: badgeOf(asker, test),
    title: `Bạn đã đạt ${test.level}!`,
    description: 'Khoe thành quả này với mọi người nhé!',
    ...certificateOf(asker, test.level),
  }) satisfies HomePopup & CertificatePopup;

const invitation = (asker: Asker, test: LevelTest) =>
  ({
    type: 'ENABLE_LEVEL_TEST',
    level: test.level,
    level_badge: badgeOf(asker, test),
    title: `Bạn đã sẵn sàng thi ${test.level}!`,
    description: `Trò chuyện vài phút với giám khảo để nhận chứng chỉ ${test.level} nhé!`,
    level_test_id: test.id,
  }) satisfies HomePopup;

/**
 * The popups about levels: first those for earned certificates, then those for tests that the learner can
 * now take.
 */
export function levelPopups(asker: Asker) {
  const { learner } = asker;
  return [
    ...levelTests
      .filter(({ id }) => passOf(learner, id))
      .map((test) => newCertificate(asker, test)),
    ...levelTests
      .filter((test) => testStatus(learner, test) === 'ENABLE')
      .map((test) => invitation(asker, test)),
  ];
}
