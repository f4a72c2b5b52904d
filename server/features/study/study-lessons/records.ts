import type { IntroductionData } from '../../../../src/features/study/situation-steps/content';
import type { LessonData } from '../../../../src/features/study/study-lessons/records';
import { isGuest, type Learner } from '../../../core/learner';
import type { Asker } from '../../../core/media';
import { surveyFor } from '../../feedback/satisfaction-survey/survey';
import { isSaved } from '../../gym/lesson-sets/sets';
import { noteLesson } from '../../onboarding/onboarding-lesson/first-lesson';
import { withSurvey } from '../../talks/sales-talk/step';
import { noSuchLesson, openLesson } from './access';
import type { LessonPart, StudyStep } from './course/types';
import { isLessonPartDone } from './progress';
import { beginRun } from './run';

/**
 * A step's content for this learner. An introduction marks its sentences as learnt if the lesson is done.
 */
function contentFor(learner: Learner, step: StudyStep) {
  if (step.type !== 'OUTLINE_PRACTICE_SPEAK') return withSurvey(learner, step);
  const { sentences = [], ...lesson } = step.data as IntroductionData;
  const is_done = isLessonPartDone(learner, Number(lesson.lesson_id), 'BASIC');
  return { ...lesson, sentences: sentences.map((each) => ({ ...each, is_done })) };
}

/**
 * A lesson with the steps that the learner still has to do in the given part. Without `learnType` that is
 * the basic part, and the outline comes first if the lesson has one.
 */
export function lessonRecord(asker: Asker, id: unknown, learnType?: string): LessonData {
  const { lesson_id, parts, has_outline, ...lesson } = openLesson(asker, id);
  const part = parts.find(({ learn_type }) => learn_type === (learnType || 'BASIC'));
  if (!part) throw noSuchLesson();
  noteLesson(asker.learner, lesson_id);
  const { is_show_drop_survey, is_onboard_lesson, next_lesson } = lesson;
  // Guests get their onboarding lesson without the talk with the tutor, because they can't start the talk
  // and would be stuck there.
  const isWithoutTalk = is_onboard_lesson && isGuest(asker.learner);
  const steps = part.steps.filter(({ type }) => !isWithoutTalk || type !== 'GPT_PRODUCE');
  const outline = { lesson_detail_id: lesson_id * 100, type: 'OUTLINE', data: {} };
  const { turn, done } = beginRun(asker.learner, steps);
  const isFilmed = !is_onboard_lesson && steps.some(({ filmedTalk }) => filmedTalk);
  return {
    lesson_id,
    lesson_turn_play: turn,
    lesson_details: [
      ...(has_outline && !learnType ? [outline] : []),
      ...steps.slice(done).map((step) => ({
        lesson_detail_id: step.lesson_detail_id,
        type: step.type,
        data: contentFor(asker.learner, step),
      })),
    ],
    progress_bar: part.progress_bar && { ...part.progress_bar, current_position: done + 1 },
    is_show_drop_survey,
    is_onboard_lesson,
    next_lesson,
    feedback_data: isFilmed ? surveyFor(asker.learner) : undefined,
  };
}

export function outlineRecord(asker: Asker, id: unknown) {
  const { lesson_id, lesson_name_en, lesson_thumbnail, parts } = openLesson(asker, id);

  function outlineOf({ learn_type, lesson_detail_id, tasks }: LessonPart) {
    const is_done = isLessonPartDone(asker.learner, lesson_id, learn_type);
    const marked = tasks.map((task) => ({
      ...task,
      task_details: task.task_details.map((detail) => ({
        ...detail,
        is_done,
        ...(detail.is_mini_produce
          ? // The app shows the button that starts the talk only if this field is sent as `false`.
            { access_disabled: false }
          : { is_saved: isSaved(asker.learner, detail.sentence_en) }),
      })),
    }));
    return { learn_type, lesson_detail_id, data: { tasks: marked } };
  }

  return {
    lesson_id,
    // If the learner starts the talk from the outline, the app saves the talk with this run's number.
    lesson_turn_play: beginRun(asker.learner, parts[0].steps).turn,
    lesson_name_en,
    lesson_thumbnail,
    lesson_details: parts.map(outlineOf),
  };
}
