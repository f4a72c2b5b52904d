import { weekDays, weekFrom } from '../../../core/days';
import type { Learner } from '../../../core/learner';
import { sum } from '../../../core/sum';
import { scores } from './earnings';
import { changeAt, type Change } from './leagues';
import { placeAt } from './table';

/** Where somebody stands in the league. */
export interface Season {
  /** From 0, the lowest. */
  league: number;
  /** How often they were among the first three at a week's end. */
  topPlaces: number;
  /** The Monday of the week that they play in. Whoever has just come has none yet. */
  week?: string;
  /** Of the week before, and how many replies have told it. */
  result?: { change: Change; place: number; told: number };
}

declare module '../../../core/learner' {
  interface Learner {
    season?: Season;
  }
}

const TOP = 3;

/** Where a week leads that somebody has ended at this place. */
function afterWeek({ league, topPlaces }: Season, place: number): Season {
  const change = changeAt(league, place);
  return {
    league: league + change,
    topPlaces: topPlaces + (place <= TOP ? 1 : 0),
    result: { change, place, told: 0 },
  };
}

/**
 * Closes the learner's week if it is over. Whoever has been away for longer hears only of the last
 * week that they played in.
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
