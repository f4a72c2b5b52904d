import { weekDays, weekFrom } from '../../../core/days';
import type { Learner } from '../../../core/learner';
import { sum } from '../../../core/sum';
import { scores } from './earnings';
import { changeAt, type Change } from './leagues';
import { placeAt } from './table';

/** The learner's league, and how they have done in it. */
export interface Season {
  /** An index of `LEAGUES`. The lowest league is 0. */
  league: number;
  /** How often the learner has finished a week among the first three. */
  topPlaces: number;
  /** The Monday of the week that the learner plays in. Absent until their first week. */
  week?: string;
  /**
   * The result of the last week that the learner played in. `told` is the number of replies that have
   * reported it.
   */
  result?: { change: Change; place: number; told: number };
}

declare module '../../../core/learner' {
  interface Learner {
    season?: Season;
  }
}

const TOP = 3;

/** The learner's season after a week in which they finished at this place. */
function afterWeek({ league, topPlaces }: Season, place: number): Season {
  const change = changeAt(league, place);
  return {
    league: league + change,
    topPlaces: topPlaces + (place <= TOP ? 1 : 0),
    result: { change, place, told: 0 },
  };
}

/**
 * The learner's season in the current week. If a new week has begun since the last call, this first applies
 * the result of the learner's last week. Weeks in which they were away have no results.
 */
export function seasonOf(learner: Learner): Season {
  const [monday] = weekDays();
  let season = learner.season ?? { league: 0, topPlaces: 0 };
  if (season.week && season.week !== monday) {
    const days = weekFrom(season.week);
    const points = sum(scores(learner, days));
    season = afterWeek(season, placeAt(season.league, points, days.length));
  }
  return (learner.season = { ...season, week: monday });
}
