import type { PlanDetail } from '../../../../src/features/course/learning-plans/records';
import type { CourseLesson } from '../../../core/endings';
import type { Asker } from '../../../core/media';
import { findLesson } from '../../../course/topics';
import { listeningLessons } from '../../listening/listening-lessons/course';
import { soundCourse } from '../../sounds/sound-lessons/course';
import { lessonItem } from '../../sounds/sound-lessons/list';
import { lessonCard } from '../../study/study-lessons/next-lesson';
import { LABELS } from '../communication-road/road';

/** What a plan shows about a lesson, and the data that the app needs to open it. */
export function aboutLesson(asker: Asker, { course, id }: CourseLesson) {
  if (course === 'listening') {
    const { stageId, content } = listeningLessons.find((lesson) => lesson.id === id)!;
    const lesson_data = { lesson_id: id, stage_id: stageId };
    return {
      type: 'NGHE_HIEU',
      title: 'Nghe hiểu',
      duration: 5,
      sentence_en: content.english,
      sentence_vi: content.name,
      lesson_data,
    } satisfies PlanDetail;
  }
  if (course === 'sounds') {
    const lesson = soundCourse.find((each) => each.id === id)!;
    const item = lessonItem(asker.learner, lesson);
    return {
      type: 'IPA',
      title: 'Phát âm',
      duration: 10,
      sentence_en: lesson.example,
      sentence_vi: item.description,
      lesson_data: { lesson_id: id, ...item },
    } satisfies PlanDetail;
  }
  const { lesson } = findLesson(id)!;
  return {
    title: LABELS[lesson.type],
    duration: lesson.type === 'DELIBERATE_PRACTICE' ? 10 : 5,
    sentence_en: lesson.english,
    sentence_vi: lesson.vietnamese,
    lesson_data: lessonCard(asker, lesson),
  } satisfies PlanDetail;
}
