import type {
  CertificateCondition,
  LevelCertificate,
  LevelCertificateList,
} from '../../../../src/features/tests/certificates/requests';
import type { Call } from '../../../core/call';
import { pictureOf, type Asker } from '../../../core/media';
import { doneLessons } from '../../../core/progress';
import { Refusal } from '../../../core/refusal';
import { sum } from '../../../core/sum';
import { LEVEL_NAMES, type Lesson } from '../../../course/topics';
import { levelAhead } from '../../study/study-lessons/next-lesson';
import { passOf, type TestLevel } from '../spoken-test/tests';
import { levelTests, neededLessons, topicsOfLevel, type LevelTest } from './levels';

declare module '../../../core/learner' {
  interface Learner {
    /** The names that the learner has chosen for their certificates. Each name can be changed only once. */
    certificateNames?: Partial<Record<TestLevel, string>>;
  }
}

/** The picture of a level's certificate, and the name to write on it. */
export const certificateOf = (asker: Asker, level: TestLevel) => ({
  certificate: pictureOf(asker, `certificate-${level.toLowerCase()}`),
  user_name: asker.learner.certificateNames?.[level] ?? asker.learner.profile.username,
});

const isTalk = ({ type }: Lesson) => type === 'PRODUCE' || type === 'SALE_PRODUCE';

function conditions(asker: Asker, { id, level }: LevelTest) {
  const { learner } = asker;
  const done = doneLessons(learner);
  const lessons = neededLessons(topicsOfLevel(level));
  const count = (some: Lesson[]) => ({
    current_quantity: some.filter((lesson) => done.has(lesson.id)).length,
    total_quantity: some.length,
  });
  return [
    {
      icon: pictureOf(asker, 'lesson-teacher'),
      title: 'Bài học',
      description: `Học hết các bài ${level} trên lộ trình`,
      unit: 'bài',
      ...count(lessons.filter((lesson) => !isTalk(lesson))),
    },
    {
      icon: pictureOf(asker, 'lesson-chat'),
      title: 'Luyện nói',
      description: 'Tự nói trong các bài luyện nói',
      unit: 'bài',
      ...count(lessons.filter(isTalk)),
    },
    {
      icon: pictureOf(asker, 'gym-sets'),
      title: 'Bài kiểm tra nói',
      description: `Vượt qua bài kiểm tra ${level}`,
      unit: 'bài',
      current_quantity: passOf(learner, id) ? 1 : 0,
      total_quantity: 1,
    },
  ] satisfies CertificateCondition[];
}

/** How much of the conditions for a level's certificate the learner has met, in percent. */
export function levelProgress(asker: Asker, test: LevelTest) {
  if (passOf(asker.learner, test.id)) return 100;
  const elements = conditions(asker, test);
  const done = sum(elements.map(({ current_quantity }) => current_quantity));
  const all = sum(elements.map(({ total_quantity }) => total_quantity));
  return Math.floor((done / all) * 100);
}

function levelCertificate(asker: Asker, test: LevelTest): LevelCertificate {
  const { level } = test;
  return {
    rank_current: level === levelAhead(asker.learner),
    level_title: level,
    level_description: `(${LEVEL_NAMES[level]})`,
    progress: levelProgress(asker, test),
    elements: conditions(asker, test),
    ...certificateOf(asker, level),
    is_disabled: !passOf(asker.learner, test.id),
    title: `Điều kiện nhận chứng chỉ ${level}`,
  };
}

export const levelCertificates = (call: Call): LevelCertificateList => ({
  description_banner:
    'Học hết các bài của một cấp độ rồi vượt qua bài kiểm tra nói để nhận chứng chỉ',
  certificates: levelTests.map((test) => levelCertificate(call, test)),
});

export function renameCertificate({ learner, body }: Call) {
  const earned = levelTests.find(({ id, level }) => level === body.level && passOf(learner, id));
  if (!earned) throw new Refusal(100, 'Bạn chưa có chứng chỉ này.');
  const { level } = earned;
  if (learner.certificateNames?.[level]) {
    throw new Refusal(100, 'Bạn đã đổi tên trên chứng chỉ này một lần rồi.');
  }
  const name = String(body.name ?? '');
  if (!name.trim()) throw new Refusal(100, 'Tên không được để trống');
  learner.certificateNames = { ...learner.certificateNames, [level]: name };
  return {};
}
