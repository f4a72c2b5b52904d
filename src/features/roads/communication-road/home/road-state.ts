import { isSame } from '#/utils/id';

import type { TopicRecord } from '../road';
import type { HomeRow } from '../rows';
import { addAfter, addBefore, cutAround, findTopic, keepPart, type Road } from './road-window';

type TopicId = TopicRecord['id'] | undefined;

/** Where a load takes the learner. It is settled when the load begins. */
export interface Aim {
  /** Without one it is the topic of the lesson that the server suggests. */
  topicId: TopicId;
  isSearched: boolean;
  /** The learner wants to be taken there, wherever on the road that is. */
  isAskedFor: boolean;
}

export interface RoadState {
  /** Absent until the first answer. */
  road?: Road;
  /** Each new one takes the learner to its topic. */
  goal?: { topicId: TopicId; aim: Aim };
  suggestedId?: TopicId;
  hasFailed: boolean;
}

export type RoadEvent =
  | { type: 'begin'; aim: Aim }
  /** Whoever has laid a hand on the road since the load began is left where they are. */
  | { type: 'answer'; aim: Aim; rows: HomeRow[]; suggestedId: TopicId; isHeld: boolean }
  | { type: 'failure' }
  /** `seen` is the road as the learner saw it: asking for the same rows twice adds them once. */
  | { type: 'nearStart' | 'nearEnd'; seen: Road };

export const NO_ROAD: RoadState = { hasFailed: false };

const isOnRoad = (rows: HomeRow[], id: TopicId) => findTopic(rows, id) >= 0;

/** What is known of the road shows at once; the answer moves the learner only to another topic. */
export function roadState(state: RoadState, event: RoadEvent): RoadState {
  const { road, goal, suggestedId } = state;
  switch (event.type) {
    case 'begin': {
      const { aim } = event;
      const topicId = aim.topicId ?? suggestedId;
      const isKnown = road && isOnRoad(road.rows, topicId);
      return {
        ...state,
        hasFailed: false,
        ...(isKnown && { road: cutAround(road.rows, topicId), goal: { topicId, aim } }),
      };
    }
    case 'answer': {
      const { aim, rows } = event;
      const isFound = isOnRoad(rows, aim.topicId);
      const topicId = isFound ? aim.topicId : event.suggestedId;
      const isThere = goal?.aim === aim && isSame(goal.topicId, topicId);
      return {
        hasFailed: false,
        suggestedId: event.suggestedId,
        ...(topicId === undefined || isThere || (event.isHeld && road && !aim.isSearched)
          ? { road: keepPart(road, rows), goal }
          : {
              road: cutAround(rows, topicId),
              goal: { topicId, aim: { ...aim, isSearched: aim.isSearched && isFound } },
            }),
      };
    }
    case 'failure':
      return { ...state, hasFailed: true };
    case 'nearStart':
      return road === event.seen ? { ...state, road: addBefore(road) } : state;
    case 'nearEnd':
      return road === event.seen ? { ...state, road: addAfter(road) } : state;
  }
}
