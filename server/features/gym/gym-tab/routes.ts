import type { GymCourse, GymHub, GymToolItem } from '../../../../src/features/gym/gym-tab/records';
import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { pictureOf } from '../../../core/media';
import { doneLessons, isMissionDone } from '../../../core/progress';
import type { Routes } from '../../../core/routes';
import { levels, type Mission } from '../../../course/levels';
import { mediaFor } from '../../../course/media-for';
import { talkStages, topicsOf, type Lesson } from '../../../course/topics';
import { listeningLessons } from '../../listening/listening-lessons/course';
import { commonMedia } from '../../onboarding/first-questions/questions';
import { soundCourse } from '../../sounds/sound-lessons/course';
import { lessonCard } from '../../study/study-lessons/next-lesson';

const missions = levels.flatMap((level) => level.missions);

const lessonsOf = (type: Mission['type']) =>
  missions.filter((mission) => mission.type === type).length;

const COURSES = [
  { type: 'TU_VUNG', name: 'Học từ vựng', picture: 'words', total_quantity: levels.length },
  {
    type: 'NGHE_HIEU',
    name: 'Học nghe',
    picture: 'listening',
    total_quantity: listeningLessons.length,
  },
  {
    type: 'IPA',
    name: 'Học phát âm',
    picture: 'sounds',
    total_quantity: soundCourse.length,
  },
  {
    type: 'LONG_TIENG_VIDEO',
    name: 'Lồng tiếng video',
    picture: 'dubbing',
    total_quantity: lessonsOf('long_tieng'),
  },
];

/** The app knows from the `id` which screen a tool opens. */
const TOOLS = [
  { id: 1, name: 'Từ điển phát âm', description: 'Nghe, nói và xem từ trong video' },
  { id: 6, name: 'Dịch Việt - Anh', description: 'Gõ hoặc nói tiếng Việt', is_new: true },
  { id: 5, name: 'Bộ bài học của tôi', description: 'Luyện những câu bạn đã lưu' },
  { id: 2, name: 'Lồng tiếng', description: 'Nhập vai nhân vật trong phim' },
  { id: 3, name: 'Thư viện video', description: 'Học qua những video ngắn' },
  { id: 4, name: 'Truyện ngắn', description: 'Đọc, chạm vào từ để xem nghĩa' },
];

const TOOL_PICTURES = ['dictionary', 'dubbing', 'videos', 'stories', 'sets', 'translator'];

/** Whether the vocabulary course is locked. The learner's first lesson unlocks it, on either road. */
const isLocked = (learner: Learner) =>
  !doneLessons(learner).size && !missions.some((mission) => isMissionDone(learner, mission));

function lockPopup(call: Call): GymCourse['lock_popup'] {
  const [first] = topicsOf(talkStages).flatMap(({ lessons }) => lessons) as [Lesson];
  const { lesson_id, type, has_outline } = lessonCard(call, first);
  return {
    type: 'VOCAB_COURSE_LOCK_ONBOARD',
    communicate_lesson: { lesson_id, lesson_type: type, has_outline },
  };
}

const courseItem = (call: Call, { picture, ...course }: (typeof COURSES)[number]): GymCourse => ({
  ...course,
  thumbnail: pictureOf(call, `gym-${picture}`),
  ...(course.type === 'TU_VUNG' && isLocked(call.learner) && { lock_popup: lockPopup(call) }),
});

const toolItem = (call: Call, tool: (typeof TOOLS)[number]): GymToolItem => ({
  ...tool,
  thumbnail: pictureOf(call, `gym-${TOOL_PICTURES[tool.id - 1]}`),
});

export const gym: Routes = {
  'GET /kivo/api/v1/gym/course': (call): GymHub => ({
    course_foundation: { data: COURSES.map((course) => courseItem(call, course)) },
    entertainment_library: { data: TOOLS.map((tool) => toolItem(call, tool)) },
    common_media_url: commonMedia(mediaFor(call)),
  }),
  'GET /kivo/api/v1/gym/course/combo_lock_status': ({ learner }) => ({
    is_lock: isLocked(learner),
  }),
};
