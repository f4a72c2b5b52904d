import { isSame } from '#/utils/id';

import type { TopicRecord, TopicStage } from '../road';
import type { HomeRow } from '../rows';

type Id = TopicRecord['id'];

/** Rows on either side of the topic where the learner stands, and rows that join at an end. */
const REACH = 20;

/** Rows that show at most: when others join, those that lie farthest away go. */
const MOST = 100;

/** The whole road, and the part of it that the list shows: from `start` up to `end`. */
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

/** The part around a topic; the beginning when the topic isn't on the road. */
export function cutAround(rows: HomeRow[], id?: Id): Road {
  const place = findTopic(rows, id);
  return {
    rows,
    start: Math.max(0, place - REACH),
    end: Math.min(rows.length, place + REACH),
  };
}

/** The same part of a road that has been loaded anew; its beginning when there was none. */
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

/** The topic that a search has picked: `idSearch` is a random number, "_" and the topic's id. */
export const searchedTopic = (idSearch?: string | null) => idSearch?.split('_')[1] || undefined;
