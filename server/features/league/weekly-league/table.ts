import type { Call } from '../../../core/call';
import { weekDays } from '../../../core/days';
import { pictureAddress, pictureOf, type Asker } from '../../../core/media';
import { sum } from '../../../core/sum';
import { changeAt, LEAGUES } from './leagues';

/**
 * The rivals of each league, the best first: a face from the course's pictures, and their points per day in
 * the lowest league.
 */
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
  ['boss', 0],
] as const;

/** Shifts the faces, so that each league has different ones at the top. */
const faceOf = (league: number, place: number) => RIVALS[(place + 2 * league) % RIVALS.length]![0];

/** Higher than any id of this server's learners. */
const FIRST_RIVAL_ID = 1_000_001;

export const rivalId = (league: number, place: number) =>
  FIRST_RIVAL_ID + league * RIVALS.length + place;

/** How many days of the week are left after today. */
export const remainingDays = () => 7 - weekDays().length;

/** The points of each rival on the first days of the week. They differ a little from day to day. */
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

/**
 * The place of a learner who has this many points after this many days. Rivals with the same points are
 * ahead of them.
 */
export const placeAt = (league: number, points: number, days = weekDays().length) =>
  1 + rivalScores(league, days).filter((scores) => sum(scores) >= points).length;

/** The table of a league, with the learner in it at this many points. */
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
