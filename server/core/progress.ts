import { findMission, levels, type Level, type Mission } from '../course/levels';
import { openTopicsOf, talkStages } from '../course/topics';
import { countEnding, isPlanned, type CourseLesson } from './endings';
import type { Learner } from './learner';
import { flowOf } from './newcomers';

/** How far a learner has come on both roads. */
export interface Progress {
  /**
   * The done parts of the vocabulary road's missions, by the mission's id. A number says how many parts are
   * done, beginning with the first. A list contains the places of the done parts, counted from 0.
   */
  missions: Record<number, number | number[]>;
  /** The done lessons of the communication road, the latest one last. */
  lessons: number[];
  /**
   * Like `lessons`, but without those that the learner did for a mission or a plan, which don't change where
   * the road continues. Absent if there are none of these.
   */
  onRoad?: number[];
  /**
   * Talks that the learner did on the tutor's tab instead of the road. They count as done, but don't change
   * where the road continues.
   */
  talks?: number[];
  /** The lessons whose extended part is done. */
  extended?: number[];
  /** The lesson that the learner began last. Absent once it is done. */
  begun?: number;
}

declare module './learner' {
  interface Learner {
    progress?: Progress;
  }
}

/**
 * The progress of a learner who has done everything before this level and this topic. Beyond the last ones,
 * everything is done.
 */
export function progressAt(
  { level = levels[0]!.id, topic = 0 }: { level?: number; topic?: number },
  road = talkStages,
): Progress {
  const reached = levels.find(({ id }) => id === level)?.order ?? Infinity;
  const missions = levels.filter(({ order }) => order < reached).flatMap((each) => each.missions);
  const topics = openTopicsOf(road).filter(({ id }) => id < topic);
  return {
    missions: Object.fromEntries(missions.map(({ id, parts }) => [id, parts])),
    lessons: topics.flatMap(({ lessons }) => lessons.map(({ id }) => id)),
  };
}

export const progressOf = (learner: Learner): Progress => (learner.progress ??= progressAt({}));

/**
 * Whether a mission counts as done because it was added to its level after the learner had finished the
 * level.
 */
function isExcused(learner: Learner, { id, isLater }: Mission): boolean {
  if (!isLater || id in progressOf(learner).missions) return false;
  const { missions } = findMission(id)!.level;
  return missions.every((other) => other.isLater || isMissionDone(learner, other));
}

/**
 * Called when the learner does something in a level. Notes that missions which were added to the level later
 * are still to do. Otherwise `isExcused` would count them as done once the learner has finished the others.
 */
function meetLaterMissions(learner: Learner, { id }: Mission) {
  for (const mission of findMission(id)?.level.missions ?? []) {
    if (mission.isLater && !isExcused(learner, mission)) {
      progressOf(learner).missions[mission.id] ??= [];
    }
  }
}

/** The places of a mission's done parts, counted from 0. */
function donePlaces(learner: Learner, mission: Mission) {
  const { id, parts } = mission;
  const done = isExcused(learner, mission) ? parts : (progressOf(learner).missions[id] ?? 0);
  return Array.from({ length: parts }, (_, place) => place).filter((place) =>
    typeof done === 'number' ? place < done : done.includes(place),
  );
}

export const doneParts = (learner: Learner, mission: Mission) =>
  donePlaces(learner, mission).length;

export const isPartDone = (learner: Learner, mission: Mission, place: number) =>
  donePlaces(learner, mission).includes(place);

/** Counts one part of a mission as done. Parts can come in any order, and more than once. */
export function finishPart(learner: Learner, mission: Mission, place: number) {
  meetLaterMissions(learner, mission);
  progressOf(learner).missions[mission.id] = [...new Set([...donePlaces(learner, mission), place])];
}

export const isMissionDone = (learner: Learner, mission: Mission) =>
  doneParts(learner, mission) === mission.parts;

/**
 * The last mission of the first level, for newcomers who reach the road without being asked the first
 * questions. Answering those questions completes it.
 */
export const pathMission: Mission = {
  id: 190,
  type: 'lo_trinh',
  label: 'Tạo lộ trình',
  parts: 1,
  isLater: false,
};

export const missionsOf = (learner: Learner, { order, missions }: Level) =>
  order === 1 && flowOf(learner)?.isLate ? [...missions, pathMission] : missions;

export const isLevelDone = (learner: Learner, level: Level) =>
  missionsOf(learner, level).every((mission) => isMissionDone(learner, mission));

/** The first level that isn't done, or the last level at the end of the road. */
export const currentLevel = (learner: Learner) =>
  levels.find((level) => !isLevelDone(learner, level)) ?? (levels.at(-1) as Level);

/** Counts the given number of further parts of a mission as done, or all of them by default. */
export function advanceMission(learner: Learner, missionId: number, parts = Infinity) {
  const mission = findMission(missionId)?.mission;
  if (!mission) return;
  meetLaterMissions(learner, mission);
  progressOf(learner).missions[missionId] = Math.min(
    mission.parts,
    doneParts(learner, mission) + parts,
  );
}

/**
 * Completes the learner's next mission, if it has this type and this lesson. Called for activities that also
 * exist outside the road, such as looking up a word, because their requests don't name a mission.
 */
export function finishNext(learner: Learner, type: Mission['type'], lesson?: number) {
  const next = missionsOf(learner, currentLevel(learner)).find(
    (mission) => !isMissionDone(learner, mission),
  );
  if (next?.type === type && next.lesson === lesson) advanceMission(learner, next.id);
}

export function doneLessons(learner: Learner) {
  const { lessons, talks = [] } = progressOf(learner);
  return new Set([...lessons, ...talks]);
}

export const isLessonDone = (learner: Learner, lessonId: number) =>
  doneLessons(learner).has(lessonId);

/** Counts a lesson as done. A repeated lesson becomes the latest one again. */
export function finishLesson(learner: Learner, lessonId: number) {
  const progress = progressOf(learner);
  const lesson: CourseLesson = { course: 'road', id: lessonId };
  const withLesson = (ids: number[]) => [...ids.filter((id) => id !== lessonId), lessonId];
  // A lesson that ends with a talk is saved twice, and once more if the learner repeats the talk.
  const isSavedAgain = progress.lessons.at(-1) === lessonId;
  if (isPlanned(learner, lesson)) progress.onRoad ??= progress.lessons;
  else if (progress.onRoad && !isSavedAgain) progress.onRoad = withLesson(progress.onRoad);
  progress.lessons = withLesson(progress.lessons);
  countEnding(learner, lesson);
  delete progress.begun;
}

/** Counts a talk as done. It moves the learner along the road only if they opened the talk there. */
export function finishTalk(learner: Learner, lessonId: number) {
  const progress = progressOf(learner);
  if (progress.begun === lessonId) return finishLesson(learner, lessonId);
  countEnding(learner, { course: 'road', id: lessonId });
  if (!isLessonDone(learner, lessonId)) (progress.talks ??= []).push(lessonId);
}
