import { isSame } from '#/utils/id';

import type { TopicRecord, TopicStage } from '../road';
import type { HomeRow } from '../rows';

type Id = TopicRecord['id'];

/**
 * The road shows about this many rows on either side of the topic that it scrolls to, and adds this many
 * when the learner comes near an end of the list.
 */
const REACH = 20;

/**
 * The most rows that the list shows. If adding rows at one end exceeds this, rows at the other end are
 * removed.
 */
const MOST = 100;

/** All rows of the road, and the range that the list shows: from `start` up to, but not including, `end`. */
export interface Road {
  rows: HomeRow[];
  start: number;
  end: number;
}

export const readRows = (stages: TopicStage[]): HomeRow[] =>
  stages
    .flatMap(({ topics = [], ...stage }) => [{ ...stage, type: 'TITLE' as const }, ...topics])
    .map((row, indexItem) => ({ ...row, indexItem }) as HomeRow);

export const findTopic = (rows: HomeRow[], id?: Id) =>
  rows.findIndex((row) => row.type !== 'TITLE' && isSame(row.id, id));

export const shownRows = ({ rows, start, end }: Road) => rows.slice(start, end);

/** Returns a road that shows the rows around a topic, or the first rows if the topic isn't on the road. */
export function cutAround(rows: HomeRow[], id?: Id): Road {
  const place = findTopic(rows, id);
  return {
    rows,
    start: Math.max(0, place - REACH),
    end: Math.min(rows.length, place + REACH),
  };
}

/**
 * Returns a reloaded road that shows the same range of rows as before, or the first rows if that range is
 * gone.
 */
export function keepPart(road: Road | undefined, rows: HomeRow[]): Road {
  const { start, end } = road ?? { start: 0, end: 0 };
  const last = Math.min(end, rows.length);
  return start < last ? { rows, start, end: last } : cutAround(rows);
}

export function addBefore(road: Road): Road {
  const start = Math.max(0, road.start - REACH);
  return start === road.start ? road : { ...road, start, end: Math.min(road.end, start + MOST) };
}

export function addAfter(road: Road): Road {
  const end = Math.min(road.rows.length, road.end + REACH);
  return end === road.end ? road : { ...road, end, start: Math.max(road.start, end - MOST) };
}

/**
 * The id of the topic that the learner picked in the search or on another screen. `idSearch` is a random
 * number, "_" and this id.
 */
export const searchedTopic = (idSearch?: string | null) => idSearch?.split('_')[1] || undefined;
