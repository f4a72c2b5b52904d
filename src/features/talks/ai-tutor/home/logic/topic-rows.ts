import type { AITopicGroup, AITopicItem } from '../../situations';
import type { AITopicListReply } from '../requests';

export interface ListedTopic extends AITopicItem {
  /** The page of the list that contains the topic. It is requested again to update the topic's tag. */
  page: number;
}

/** A row of the tutor's home: the name of a group, or one or two of its topics. */
export type AITopicRow =
  | { type: 'HEADER'; id: AITopicItem['id']; title?: string }
  | { type: 'ITEM'; id: AITopicItem['id']; elementRowData: ListedTopic[] };

/** Sorts the topics of a page by group, in the groups' order. Topics of an unknown group go last. */
export function topicsOfPage(
  topics: AITopicListReply['topics'],
  page: number,
  groups: readonly AITopicGroup[],
): ListedTopic[] {
  const placeOf = ({ group_id }: AITopicItem) => {
    const place = groups.findIndex(({ id }) => id === group_id);
    return place < 0 ? groups.length : place;
  };
  return topics
    .map((topic) => ({ ...topic, page, group_name: groups[placeOf(topic)]?.name }))
    .sort((one, other) => placeOf(one) - placeOf(other));
}

/**
 * Arranges topics in rows. A group that continues on the next page gets no second header, and no half-empty
 * row in between.
 */
export function topicRows(topics: readonly ListedTopic[]): AITopicRow[] {
  const rows: AITopicRow[] = [];
  topics.forEach((topic, index) => {
    const { id, group_id, group_name } = topic;
    if (!index || group_id !== topics[index - 1]?.group_id) {
      rows.push({ type: 'HEADER', id, title: group_name });
    }
    const last = rows.at(-1);
    if (last?.type === 'ITEM' && last.elementRowData.length === 1) last.elementRowData.push(topic);
    else rows.push({ type: 'ITEM', id, elementRowData: [topic] });
  });
  return rows;
}
