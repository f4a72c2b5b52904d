/*
 * Builds the steps of a guided lesson from the written content, looked up by the lesson's English
 * title. Each exercise comes right after an intro screen, and the listening and story steps are
 * made by their own builders.
 */
import type { PracticeIntro } from '../../../../src/features/talks/guided-practice/intro/PracticeIntroScreen';
import type { ReflexData } from '../../../../src/features/talks/guided-practice/reflex/records';
import type { CourseMedia } from '../../../course/media-for';
import type { Lesson } from '../../../course/topics';
import type { Draft } from '../../study/study-lessons/course/types';
import { guidedLessons } from './content/lessons';
import { mixListen } from './listening';
import { reflexTalks } from './reflex/content';
import { tellStory } from './story';

/**
 * The title and description are both required by the rule for this type of step.
 */
const intro = (title: string, description: string): Draft => ({
  type: 'PRACTICE_INTRO',
  data: { title, description } satisfies PracticeIntro,
});

/** The steps of a guided lesson, with three exercises: the learner listens, reacts and tells a story. */
export function guidedSteps({ id, english }: Lesson, media: CourseMedia): Draft[] {
  const entry = guidedLessons[english];
  // A lesson without guided content simply gets no steps. One that has it also needs a talk under
  // the same title in reflexTalks, or reading the situation below throws.
  if (!entry) return [];
  return [
    intro('Luyện nghe', 'Nghe vài mẩu đối thoại ngắn rồi trả lời. Mỗi câu bạn có ba lượt thử.'),
    mixListen(entry.listening, media),
    intro(
      'Luyện phản xạ',
      `${reflexTalks[english]!.situation} Nghe xong là đáp ngay, bí quá thì bấm “Gợi ý” nhé!`,
    ),
    {
      type: 'PRACTICE_REFLEX',
      data: { practice_reflex_group_id: id } satisfies ReflexData,
    },
    intro('Tập kể chuyện', 'Trả lời ba câu hỏi, và bạn sẽ có một câu chuyện của riêng mình.'),
    tellStory(entry.story, media),
  ];
}
