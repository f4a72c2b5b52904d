import { findMission, levels, type Level, type Mission } from '../course/levels';
import { talkStages, topicsOf } from '../course/topics';
import { countEnding } from './endings';
import type { Learner } from './learner';
import { flowOf } from './newcomers';

/** How far somebody has come on both roads. */
export interface Progress {
  /** The done parts of the vocabulary road's missions, by their ids: the first so many, or these. */
  missions: Record<number, number | number[]>;
  /** The done lessons of the communication road, the latest one last. */
  lessons: number[];
  /** Done on the tutor's tab: the road goes on from where it was. */
  talks?: number[];
  /** The lessons whose extended part is done. */
  extended?: number[];
  /** The lesson that was begun last, until it is done. */
  begun?: number;
}

declare module './learner' {
  interface Learner {
    progress?: Progress;
  }
}

/** Where those stand who have done everything before this level, and before this topic. */
export function progressAt(
  { level = 0, topic = 0 }: { level?: number; topic?: number },
  road = talkStages,
): Progress {
  const missions = levels.filter(({ id }) => id < level).flatMap((each) => each.missions);
  const topics = topicsOf(road).filter(({ id, status }) => id < topic && status !== 'UPCOMING');
  return {
    missions: Object.fromEntries(missions.map(({ id, parts }) => [id, parts])),
    lessons: topics.flatMap(({ lessons }) => lessons.map(({ id }) => id)),
  };
}

export const progressOf = (learner: Learner): Progress => (learner.progress ??= progressAt({}));

/** Nobody is sent back for a mission that came to a level after they had finished it. */
function isExcused(learner: Learner, { id, isLater }: Mission): boolean {
  if (!isLater || id in progressOf(learner).missions) return false;
  const { missions } = findMission(id)!.level;
  return missions.every((other) => other.isLater || isMissionDone(learner, other));
}

/** Whoever does something in a level now has its later missions before them too. */
function meetLaterMissions(learner: Learner, { id }: Mission) {
  for (const mission of findMission(id)?.level.missions ?? []) {
    if (mission.isLater && !isExcused(learner, mission)) {
      progressOf(learner).missions[mission.id] ??= [];
    }
  }
}

/** Counted from 0. */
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

/** For missions whose parts are reported one by one, in any order and maybe twice. */
export function finishPart(learner: Learner, mission: Mission, place: number) {
  meetLaterMissions(learner, mission);
  progressOf(learner).missions[mission.id] = [...new Set([...donePlaces(learner, mission), place])];
}

export const isMissionDone = (learner: Learner, mission: Mission) =>
  doneParts(learner, mission) === mission.parts;

/** Ends the first level of those whom nobody has asked anything yet: it is done with their answers. */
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

/** The first level that isn't done; at the end of the road, the last one. */
export const currentLevel = (learner: Learner) =>
  levels.find((level) => !isLevelDone(learner, level)) ?? (levels.at(-1) as Level);

/** For whatever reports a result: counts so many parts of the mission as done, or all of it. */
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
 * What is done outside the road names no mission: it counts for the one that comes next, where that is
 * of its kind, and leads to this lesson if to any.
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

/** A lesson that is done again becomes the latest. */
export function finishLesson(learner: Learner, lessonId: number) {
  const progress = progressOf(learner);
  countEnding(learner, { course: 'road', id: lessonId });
  progress.lessons = [...progress.lessons.filter((id) => id !== lessonId), lessonId];
  delete progress.begun;
}

/** A talk may have been chosen on the road or apart from it. */
export function finishTalk(learner: Learner, lessonId: number) {
  const progress = progressOf(learner);
  if (progress.begun === lessonId) return finishLesson(learner, lessonId);
  countEnding(learner, { course: 'road', id: lessonId });
  if (!isLessonDone(learner, lessonId)) (progress.talks ??= []).push(lessonId);
}
