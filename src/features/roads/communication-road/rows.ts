import type { TopicRecord, TopicStage } from './road';

/** A line of the road: a stage's title, or a topic. `indexItem` is its place on the whole road. */
export type TitleRow = Omit<TopicStage, 'topics'> & { type: 'TITLE'; indexItem: number };
export type TopicRow = TopicRecord & { type?: undefined; indexItem: number };
export type HomeRow = TitleRow | TopicRow;

/** A topic keeps its key, and with it what it has opened, wherever on the road it comes to stand. */
export const rowKey = (row: HomeRow) =>
  row.type === 'TITLE' ? `title-${row.indexItem}` : `topic-${row.id}`;
