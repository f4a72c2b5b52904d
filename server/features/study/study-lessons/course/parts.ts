/*
 * Turns a lesson into the parts that the app plays, each with numbered steps and, for some
 * lessons, a list of tasks. `partsOf` chooses the content, first by whether the lesson has written
 * steps and then by its type, and the other functions build drafts for it. All drafts pass through
 * `partOf`, which gives them ids derived from the lesson's id. Those ids have to stay within the
 * lesson's own hundred, because `lessonIdOf` gets the lesson back by dividing by 100.
 */
import type { LearnTypeOutline } from '../../../../../src/features/study/study-lessons/records';
import type { Sentence } from '../../../../course/content/types';
import type { CourseMedia } from '../../../../course/media-for';
import { talkStages, topicsOf, type Lesson, type Topic } from '../../../../course/topics';
import { outlineOf } from '../../../talks/ai-tutor/outline';
import { findSituation } from '../../../talks/ai-tutor/situations';
import { guidedSteps } from '../../../talks/guided-practice/steps';
import { saleSteps } from '../../../talks/sales-talk/step';
import { filmedTalkSteps } from '../../../talks/video-talk/questions';
import { reviewDrills, writtenSteps } from '../coffee/lessons';
import { extensionSteps, longAnswer } from './extension';
import { film } from './film';
import { learningSteps, reviewPhases } from './recipes';
import { keyWordPractice, talkAbout } from './talk';
import { isInFull, learnLessonsOf, taughtIn, type Taught } from './taught';
import type { Draft, LessonPart, StudyLesson, Task } from './types';

/** The last two digits of a part's id. The ids of its steps follow it. */
const PART_NUMBERS = { BASIC: 10, EXTEND: 50 };

/** The id of the review that ends with a survey about the course. */
const SURVEY_LESSON = 104;

/**
 * Built once on loading. A lesson's position in this list, across all topics, is passed to
 * `learningSteps`, so adding a lesson in the middle shifts the number of those after it.
 */
const learnLessons = topicsOf(talkStages).flatMap(learnLessonsOf);

export function partOf(
  { id }: Pick<Lesson, 'id'>,
  learn_type: LearnTypeOutline,
  drafts: Draft[],
): LessonPart {
  // For lesson 104, the BASIC part is 10410 with steps from 10411, and the EXTEND part is 10450
  // with steps from 10451. So BASIC can hold at most 39 steps beside an EXTEND part, or its ids
  // would run into that part's, and EXTEND at most 49 before it reaches the next lesson's hundred.
  const lesson_detail_id = id * 100 + PART_NUMBERS[learn_type];
  const steps = drafts.map((draft, at) => ({
    lesson_detail_id: lesson_detail_id + at + 1,
    ...draft,
  }));
  // The tasks are filled in later by `learnParts`, because `talkTask` needs the ids that are given
  // out here.
  return { learn_type, lesson_detail_id, steps, tasks: [] };
}

const listing = (task_description: string, sentences: Sentence[], media: CourseMedia): Task => ({
  task_description,
  task_details: sentences.map(([en, vi]) => ({
    sentence_en: en,
    sentence_vi: vi,
    audio: media.voice(en),
  })),
});

/**
 * Points at the id of the part's last step, so the talk must stay the last draft of the part. A
 * part without steps would leave the id undefined.
 */
const talkTask = ({ steps }: LessonPart): Task => ({
  task_description: 'Thực hành',
  task_details: [
    {
      sentence_en: 'Use it in a conversation',
      sentence_vi: 'Dùng câu vừa học để trò chuyện',
      is_mini_produce: true,
      lesson_detail_type: 'MINI_PRODUCE',
      mark_lesson_detail_id: steps.at(-1)?.lesson_detail_id,
    },
  ],
});

/** A list with the step for the lesson's talk with the tutor. Empty if the lesson has no such talk. */
function talkWithTutor({ id }: Lesson, media: CourseMedia): Draft[] {
  const situation = findSituation(id);
  return situation ? [{ type: 'GPT_PRODUCE', data: outlineOf(situation, media) }] : [];
}

export function learnParts(lesson: Lesson, media: CourseMedia): StudyLesson['parts'] {
  const taught = taughtIn(lesson);
  const talk = talkAbout('Đến lượt bạn! Hãy dùng câu vừa học để trò chuyện nhé.', [taught], media);
  // Only lessons that are taught in full have the entry that the key word practice is built from.
  if (isInFull(taught)) talk.practice_data = keyWordPractice(taught, media);
  // `indexOf` returns -1 for lessons outside the communication road, such as the mission lessons,
  // and these count as position 0.
  const drills = learningSteps(taught, Math.max(0, learnLessons.indexOf(lesson)), media);
  // May be a fraction, which `slice` cuts off in both calls below: 7 drills give 3.5, so three
  // come before the tutor talk and four after it, with none lost or repeated.
  const middle = drills.length / 2;
  const basic = partOf(lesson, 'BASIC', [
    ...drills.slice(0, middle),
    ...talkWithTutor(lesson, media),
    ...drills.slice(middle),
    { type: 'MINI_PRODUCE', data: {}, talk },
  ]);
  if (!isInFull(taught)) {
    return [
      { ...basic, tasks: [listing('Học câu mới', [taught.sentence], media), talkTask(basic)] },
    ];
  }

  const { variant, word, extension } = taught.entry;
  // `listing` expects pairs of English and Vietnamese, so the key word's entry is cut down to
  // those two fields.
  basic.tasks = [
    listing('Học câu mới', [taught.sentence, variant], media),
    listing('Từ khoá', [[word[0], word[3]]], media),
    talkTask(basic),
  ];
  if (!extension) return [basic];
  const extended = partOf(lesson, 'EXTEND', extensionSteps(taught, extension, media));
  extended.tasks = [listing('Trả lời bằng hai ý', [longAnswer(extension)], media)];
  return [basic, extended];
}

/**
 * The phases serve twice: flattened they are the steps, and counted they are the progress bar.
 * Object keys keep their order of insertion, so the bar's sections match the order of the steps.
 * If `reviewDrills` returns a phase under a name that `reviewPhases` already used, it replaces
 * that phase's steps but stays in its place.
 */
function review(lesson: Lesson, all: Taught[], media: CourseMedia): LessonPart {
  const talk = talkAbout('Cùng ôn lại các câu của chủ đề này nhé!', all, media);
  const phases: Record<string, Draft[]> = {
    ...reviewPhases(all, media),
    ...reviewDrills(lesson, media),
    'Trò chuyện': [{ type: 'PRACTICE', data: {}, talk }],
  };
  // Has to happen before `elements` is computed, or the survey would be a step that the progress
  // bar doesn't count.
  if (lesson.id === SURVEY_LESSON) {
    phases['Góp ý'] = [{ type: 'SURVEY', data: { link: media.survey() } }];
  }
  const elements = Object.entries(phases).map(([description, { length }]) => ({
    description,
    quantity: length,
  }));
  return {
    ...partOf(lesson, 'BASIC', Object.values(phases).flat()),
    progress_bar: { elements },
  };
}

export function partsOf(lesson: Lesson, topic: Topic, media: CourseMedia): StudyLesson['parts'] {
  // Checked before the type, so written steps replace whatever the type would have given.
  const write = writtenSteps(lesson);
  if (write) return [partOf(lesson, 'BASIC', write(media, lesson.id))];
  if (lesson.type === 'LEARN') return learnParts(lesson, media);
  if (lesson.type === 'VIDEO') return [partOf(lesson, 'BASIC', film(lesson, media))];
  const all = learnLessonsOf(topic).map(taughtIn);
  if (lesson.type === 'PRACTICE') return [review(lesson, all, media)];
  if (lesson.type === 'GPT_PRODUCE') {
    return [partOf(lesson, 'BASIC', talkWithTutor(lesson, media))];
  }
  if (lesson.type === 'SALE_PRODUCE') {
    return [partOf(lesson, 'BASIC', saleSteps(lesson, media))];
  }
  if (lesson.type === 'DELIBERATE_PRACTICE') {
    return [partOf(lesson, 'BASIC', guidedSteps(lesson, media))];
  }
  // Reached by the types not handled above. A lesson with a filmed talk uses that, and the others
  // get a spoken talk about the topic's sentences.
  const filmed = filmedTalkSteps(lesson.english, all, media);
  if (filmed) return [partOf(lesson, 'BASIC', filmed)];
  const talk = talkAbout(`Hãy tự nói các câu của chủ đề “${topic.name}” nhé!`, all, media);
  return [partOf(lesson, 'BASIC', [{ type: 'MINI_PRODUCE', data: {}, talk }])];
}
