/*
 * Lists the stages and lessons of the listening course, hands out lessons, stores the score of
 * each step and ends runs. A lesson is sent with a turn number, which the app returns with its
 * step scores and again at the end. The closing score is the mean of what was saved under that
 * turn, so the steps have to be saved before the run is ended. Progress is kept on the learner,
 * and the lists derive their counts, locks and done marks from it on each request.
 */
import type {
  ListenFinishResult,
  ListeningCourseReply,
  ListeningLessonEntry,
  ListeningStage as StageItem,
} from '../../../../src/features/listening/listening-lessons/records';
import type { Call } from '../../../core/call';
import { isGuest, type Learner } from '../../../core/learner';
import { pictureOf } from '../../../core/media';
import { advanceMission, isMissionDone } from '../../../core/progress';
import { accountNeeded, Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { openMission } from '../../course/missions/open-mission';
import {
  listeningLessons,
  listeningStages,
  type ListeningLesson,
  type ListeningStage,
} from './course';
import {
  countHeard,
  finishHearing,
  isHeard,
  isStageDone,
  nextLesson,
  saveStep,
  scoreOf,
} from './progress';
import { lessonRecord } from './records';

/** The last stage that guests can play. */
const LAST_FREE_STAGE = 1;

/**
 * Scores in the last lesson of a stage. With at least `UP_FROM`, the server suggests the next stage. With at
 * most `DOWN_TO`, it suggests the one before.
 */
const UP_FROM = 80;
const DOWN_TO = 30;

/**
 * Depends on the account alone: a guest is stopped from stage 2 on, whatever they have finished.
 * Progress is checked separately in `isOpen`.
 */
const isLocked = (learner: Learner, stageId: number) =>
  isGuest(learner) && stageId > LAST_FREE_STAGE;

function course(call: Call): ListeningCourseReply {
  // Without `stage_id` this passes NaN, which equals no id, so `nextLesson` falls back to the
  // first stage that isn't done.
  const next = nextLesson(call.learner, Number(call.query.stage_id));
  return {
    stages: listeningStages.map((stage) => ({
      stage_id: stage.id,
      name: stage.name,
      description: stage.description,
      thumbnail: pictureOf(call, `listening-${stage.id}`),
      completed_lessons: countHeard(call.learner, stage),
      total_lessons: stage.lessons.length,
    })),
    current_stage_id: next.stageId,
    current_lesson_id: next.id,
  };
}

function lessonsOfStage({ learner, query }: Call): { lessons: ListeningLessonEntry[] } {
  const stage = listeningStages.find(({ id }) => id === Number(query.stage_id));
  if (!stage) throw new Refusal(100, 'Không tìm thấy cấp độ này.');
  return {
    lessons: stage.lessons.map((lesson, index) => ({
      lesson_id: lesson.id,
      name: lesson.content.name,
      description: `Bài ${index + 1} · ${'film' in lesson.content ? 'Nghe qua phim' : 'Nghe hiểu'}`,
      is_done: isHeard(learner, lesson),
      lock_type: isLocked(learner, lesson.stageId) ? 'LOCK_SIGN_IN' : null,
      course_stage_id: lesson.stageId,
    })),
  };
}

/** Whether the learner can play a stage: the one before is done, or they have already begun this one. */
const isOpen = (learner: Learner, stage: ListeningStage) => {
  // Relies on stage ids being consecutive numbers. The first stage has none before it and is
  // therefore open.
  const before = listeningStages.find(({ id }) => id === stage.id - 1);
  return !before || isStageDone(learner, before) || countHeard(learner, stage) > 0;
};

const stageItem = (learner: Learner, stage: ListeningStage): StageItem => ({
  id: stage.id,
  name: stage.name,
  description: stage.description,
  total_quantity: stage.lessons.length,
  is_lock: isLocked(learner, stage.id) || !isOpen(learner, stage),
  is_done: isStageDone(learner, stage),
});

function findLesson(id: unknown) {
  // The id may be a string from the path or a number from the body, so it is converted before
  // comparing.
  const lesson = listeningLessons.find((each) => each.id === Number(id));
  if (!lesson) throw new Refusal(100, 'Không tìm thấy bài nghe này.');
  return lesson;
}

function courseLesson(call: Call) {
  const lesson = findLesson(call.params.id);
  if (isLocked(call.learner, lesson.stageId)) throw accountNeeded();
  return lessonRecord(call, lesson);
}

/** Suggests another stage after the last lesson of a stage, if the score was very high or very low. */
function stageChange(learner: Learner, lesson: ListeningLesson, score: number): ListenFinishResult {
  const stage = listeningStages.find(({ id }) => id === lesson.stageId)!;
  // Compares object identity, so `listeningLessons` and the stages must share the same lesson
  // objects.
  if (stage.lessons.at(-1) !== lesson) return {};
  const next = listeningStages.find(({ id }) => id === stage.id + 1);
  if (next && score >= UP_FROM) {
    return {
      is_show_popup: true,
      is_stage_up: true,
      focus_stage_id: next.id,
      focus_stage_title: `Bạn lên cấp độ ${next.id}!`,
      focus_stage_content: isLocked(learner, next.id)
        ? `Cấp độ mới: ${next.name}. Bạn tạo tài khoản miễn phí để nghe tiếp nhé.`
        : `Cấp độ mới: ${next.name}. ${next.description}.`,
    };
  }
  // A high score in the final stage also gets here, as there is no next stage, and ends without a
  // suggestion.
  if (score > DOWN_TO) return {};
  // In the first stage there is nothing to go back to, so the focus stays on it and the text
  // suggests learning words instead.
  const before = listeningStages.find(({ id }) => id === stage.id - 1);
  return {
    is_show_popup: true,
    is_stage_down: true,
    focus_stage_id: before?.id ?? stage.id,
    focus_stage_title: 'Bài này hơi khó nhỉ?',
    focus_stage_content: before
      ? `Bạn ôn lại cấp độ ${before.id} một chút rồi quay lại, nghe sẽ dễ hơn nhiều.`
      : 'Bạn học thêm vài từ mới rồi quay lại, nghe sẽ dễ hơn nhiều.',
  };
}

/**
 * Ends a lesson. If the reply is lost, the app sends this again, which must not make a new lesson count as a
 * repeated one.
 */
function finish(call: Call): ListenFinishResult {
  const { learner, body } = call;
  const lesson = findLesson(body.course_stage_lesson_id);
  const { level_mission_user_id: missionId } = body;
  // Refuses an unknown or locked mission before anything is written to the learner.
  const mission = missionId ? openMission(call, missionId).mission : undefined;
  const turn = Number(body.turn_play) || 0;
  // Has to be read before `finishHearing` and `advanceMission`, which record the ending. Read
  // later, a first ending would look like a repeated one.
  const isDone = mission ? isMissionDone(learner, mission) : isHeard(learner, lesson);
  // When the same turn is sent twice, `isDone` is already true the second time, so the `isRelearn`
  // of the first request is kept.
  learner.lastRun = {
    turn,
    longestRun: Number(body.consecutive_correct_answers) || 0,
    isRelearn: learner.lastRun?.turn === turn ? learner.lastRun.isRelearn : isDone,
  };
  finishHearing(learner, lesson);
  if (mission) advanceMission(learner, mission.id);

  // Steps of 100, 60 and 80 give 80, just enough for the next stage. A turn without saved steps
  // gives 0.
  const score = scoreOf(learner, turn);
  // The suggestion is spread last so that it overrides the three false flags. Within a mission
  // nothing is spread, and they stay false.
  return {
    score,
    is_show_popup: false,
    is_stage_up: false,
    is_stage_down: false,
    ...(!mission && stageChange(learner, lesson, score)),
  };
}

export const listening: Routes = {
  'GET /kivo/api/v1/gym/course/listening': course,
  'GET /kivo/api/v1/gym/course/listening/lesson': lessonsOfStage,
  'GET /kivo/api/v1/gym/course/listening/lesson/:id': courseLesson,
  'GET /kivo/api/v1/gym/course/listening/stage': ({ learner }) => ({
    stage_data: listeningStages.map((stage) => stageItem(learner, stage)),
  }),
  'POST /kivo/api/v1/gym/course/listening/lesson-detail': ({ learner, body }) => {
    const { turn_play, course_lesson_detail_id, score } = body;
    // A score that isn't a number counts as 0, and `saveStep` limits the rest to 0 to 100. Sending
    // a step again replaces its score.
    saveStep(learner, Number(turn_play), Number(course_lesson_detail_id), Number(score) || 0);
    return {};
  },
  'POST /kivo/api/v1/gym/course/listening/lesson/lesson-complete': finish,
};
