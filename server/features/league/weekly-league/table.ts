import type { Call } from '../../../core/call';
import { weekDays } from '../../../core/days';
import { pictureAddress, pictureOf, type Asker } from '../../../core/media';
import { sum } from '../../../core/sum';
import { changeAt, LEAGUES } from './leagues';

/** In the order of each league's rivals: a face of the course, and the points of a day. */
const RIVALS = [
  ['girl', 96],
  ['boy', 71],
  ['barista', 54],
  ['colleague', 42],
  ['attendant', 33],
  ['doctor', 27],
  ['teacher', 22],
  ['waiter', 18],
  ['receptionist', 14],
  ['driver', 11],
  ['interviewer', 7],
  ['guide', 4],
  ['grandmother', 2],
  ['seller', 1],
  ['neighbour', 1],
  ['boss', 1],
] as const;

/** So that each league has other faces in front. */
const faceOf = (league: number, place: number) => RIVALS[(place + 2 * league) % RIVALS.length]![0];

/** Beyond the ids of this server's learners. */
const FIRST_RIVAL_ID = 1_000_001;

export const rivalId = (league: number, place: number) =>
  FIRST_RIVAL_ID + league * RIVALS.length + place;

/** After today, as the app's board counts them down. */
export const remainingDays = () => 7 - weekDays().length;

/** What each rival has earned on the week's first days. It isn't quite the same on every day. */
const rivalScores = (league: number, days: number) =>
  RIVALS.map(([, pace], place) =>
    Array.from(
      { length: days },
      (_, day) => Math.round(pace * LEAGUES[league]!.strength) + ((place + day) % 3),
    ),
  );

export const rivalAt = (asker: Asker, league: number, place: number) => ({
  user_id: rivalId(league, place),
  user_name: LEAGUES[league]!.rivals[place]!,
  avatar: pictureOf(asker, `lesson-${faceOf(league, place)}`),
});

export const rivalsOf = (call: Call, league: number) =>
  rivalScores(league, weekDays().length).map((scores, place) => ({
    ...rivalAt(call, league, place),
    scores,
  }));

export function ownOf(call: Call) {
  const { id, profile } = call.learner;
  return {
    user_id: id,
    user_name: profile.username,
    avatar: pictureAddress(call, profile.avatar) ?? pictureOf(call, 'league-learner'),
  };
}

/** Somebody's place with these points after so many days. Who has got there first stays ahead. */
export const placeAt = (league: number, points: number, days = weekDays().length) =>
  1 + rivalScores(league, days).filter((scores) => sum(scores) >= points).length;

/** The league with the learner at these points. */
export function tableOf(call: Call, league: number, points: number) {
  const current_position = placeAt(league, points);
  const rows = rivalsOf(call, league)
    .map(({ scores, ...rival }) => ({ ...rival, user_score: sum(scores) }))
    .sort((a, b) => b.user_score - a.user_score)
    .toSpliced(current_position - 1, 0, { ...ownOf(call), user_score: points })
    .map((row, index) => ({ ...row, user_position: index + 1 }));
  const group = (change: number) =>
    rows.filter(({ user_position }) => changeAt(league, user_position) === change);
  return {
    current_position,
    up_rank_users: group(1),
    remain_rank_users: group(0),
    down_rank_users: group(-1),
  };
}
