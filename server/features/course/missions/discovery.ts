import type {
  DiscoveryMission,
  DiscoveryMissionList,
} from '../../../../src/features/course/missions/records';
import type { Call } from '../../../core/call';
import { lessonsLeft, planLesson, type PlannedLesson } from '../../../core/endings';
import type { Learner } from '../../../core/learner';
import type { Asker } from '../../../core/media';
import { Refusal } from '../../../core/refusal';
import { sum } from '../../../core/sum';
import { findLesson } from '../../../course/topics';
import { lessonCard } from '../../study/study-lessons/next-lesson';

interface Programme {
  /** When the learner first came to the communication road. */
  begunAt: number;
  /** The missions' lessons that the learner has to do after `begunAt`. */
  lessons: PlannedLesson[];
  /** The ids of the missions whose points the learner has collected. */
  claimed: number[];
  /**
   * Whether the learner has looked at the missions since they were last on the road. A lesson that they do
   * then is for a mission.
   */
  isOpen?: boolean;
}

declare module '../../../core/learner' {
  interface Learner {
    /**
     * The learner's progress in the missions for newcomers. Absent until they first come to the
     * communication road.
     */
    discovery?: Programme;
  }
}

const DURATION = 7 * 24 * 60 * 60 * 1000;

interface Mission {
  id: number;
  name: string;
  score: number;
  /** The ids of lessons from the communication road's first stage, which guests can open too. */
  lessons: number[];
}

const MISSIONS: Mission[] = [
  { id: 1, name: 'Học 3 câu để làm quen', score: 30, lessons: [101, 102, 201] },
  { id: 2, name: 'Trò chuyện với Emma', score: 20, lessons: [105] },
  { id: 3, name: 'Gọi đồ uống mang đi', score: 10, lessons: [302] },
  { id: 4, name: 'Kể ba điều về mình', score: 20, lessons: [203] },
  { id: 5, name: 'Gọi đồ uống với Nora', score: 20, lessons: [305] },
];

/**
 * The missions of a learner who begins them now. A demo account can start with some lessons done and some
 * points claimed.
 */
export const newProgramme = (
  learner: Pick<Learner, 'endings'>,
  { done = [], claimed = [] }: { done?: number[]; claimed?: number[] } = {},
): Programme => ({
  begunAt: Date.now(),
  lessons: MISSIONS.flatMap(({ lessons }) => lessons)
    .filter((id) => !done.includes(id))
    .map((id) => planLesson(learner, { course: 'road', id })),
  claimed,
});

const programmeOf = (learner: Learner) => (learner.discovery ??= newProgramme(learner));

function stepsLeft(learner: Learner, { lessons }: Mission) {
  const left = lessonsLeft(learner, programmeOf(learner)).map(({ id }) => id);
  return lessons.filter((id) => left.includes(id));
}

function aboutMission(asker: Asker, mission: Mission): DiscoveryMission {
  const { id, name, score, lessons } = mission;
  const left = stepsLeft(asker.learner, mission);
  const isClaimed = programmeOf(asker.learner).claimed.includes(id);
  return {
    mission_user_id: id,
    name,
    mission_score: score,
    current_quantity: lessons.length - left.length,
    total_quantity: lessons.length,
    status: isClaimed ? 'COMPLETED' : left.length ? 'PENDING' : 'RECEIVE_SCORE',
    learn_data: lessonCard(asker, findLesson(left[0] ?? lessons[0]!)!.lesson),
  };
}

const scoreOf = (missions: Mission[]) => sum(missions.map(({ score }) => score));

export function missionList(asker: Asker): DiscoveryMissionList {
  const programme = programmeOf(asker.learner);
  const { begunAt, claimed } = programme;
  programme.isOpen = true;
  return {
    current_score: scoreOf(MISSIONS.filter(({ id }) => claimed.includes(id))),
    total_score: scoreOf(MISSIONS),
    expired_date: new Date(begunAt + DURATION).toISOString(),
    missions: MISSIONS.map((mission) => aboutMission(asker, mission)),
  };
}

export function claimPoints({ learner, body }: Call) {
  const { claimed } = programmeOf(learner);
  const mission = MISSIONS.find(({ id }) => id === Number(body.mission_user_id));
  if (!mission) throw new Refusal(100, 'Không tìm thấy nhiệm vụ này.');
  if (claimed.includes(mission.id)) throw new Refusal(100, 'Bạn đã nhận điểm này rồi.');
  if (stepsLeft(learner, mission).length) throw new Refusal(100, 'Bạn chưa làm xong nhiệm vụ này.');
  claimed.push(mission.id);
  return {};
}

/**
 * Called when the learner is on the road. A mission's lesson that they have paused is still for the mission
 * when they continue it there.
 */
export function leaveMissions({ discovery, progress }: Learner) {
  if (discovery?.lessons.some(({ id }) => id === progress?.begun)) return;
  if (discovery) discovery.isOpen = false;
}

/**
 * The state of the road's button that leads to the missions. Undefined once the time for the missions is
 * over, because the button is then removed.
 */
export function missionsEntry(learner: Learner) {
  const { begunAt, claimed } = programmeOf(learner);
  if (Date.now() >= begunAt + DURATION) return undefined;
  return claimed.length < MISSIONS.length ? 'PENDING' : 'COMPLETED';
}
