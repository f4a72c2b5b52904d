import { isSame } from '#/utils/id';

import type { TopicRecord } from '../road';
import type { HomeRow } from '../rows';
import { addAfter, addBefore, cutAround, findTopic, keepPart, type Road } from './road-window';

type TopicId = TopicRecord['id'] | undefined;

/** Where the road should scroll, as decided when a load begins. */
export interface Aim {
  /** The topic to scroll to. If undefined, it is the topic of the lesson that the server suggests. */
  topicId: TopicId;
  isSearched: boolean;
  /**
   * Whether the learner caused the load by pressing the Learn tab or picking a topic on another screen. If
   * so, the road scrolls to the topic even if that takes them away from what they are looking at.
   */
  isAskedFor: boolean;
}

export interface RoadState {
  /** Absent until the first reply. */
  road?: Road;
  /** The topic to open and scroll to. A new object is a new goal, even for the same topic. */
  goal?: { topicId: TopicId; aim: Aim };
  suggestedId?: TopicId;
  /** Whether the learner has yet to do the very first lesson. The road then opens no topic. */
  isFirst?: boolean;
  hasFailed: boolean;
}

export type RoadEvent =
  | { type: 'begin'; aim: Aim }
  /**
   * If `isHeld` is true, the learner has touched the road since the load began. The reply then doesn't
   * scroll the road, unless the load is for a topic that they have picked.
   */
  | {
      type: 'answer';
      aim: Aim;
      rows: HomeRow[];
      suggestedId: TopicId;
      isHeld: boolean;
      isFirst?: boolean;
    }
  | { type: 'failure' }
  /**
   * The learner has come near an end of the list. `seen` is the road that was rendered then. If the event is
   * repeated for the same road, the rows are added only once.
   */
  | { type: 'nearStart' | 'nearEnd'; seen: Road };

export const NO_ROAD: RoadState = { hasFailed: false };

const isOnRoad = (rows: HomeRow[], id: TopicId) => findTopic(rows, id) >= 0;

/**
 * The reducer for the road. If the topic to scroll to is on the road already, the road scrolls there as soon
 * as a load begins. When the reply comes, the road scrolls again only if the reply leads to another topic.
 */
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
      const isThere =
        goal?.aim === aim && isSame(goal.topicId, topicId) && state.isFirst === event.isFirst;
      return {
        hasFailed: false,
        suggestedId: event.suggestedId,
        isFirst: event.isFirst,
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
