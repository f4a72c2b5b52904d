import type { TopicRecord, TopicStage } from './road';

/** A row of the road: a stage's title, or a topic. `indexItem` is its index on the whole road. */
export type TitleRow = Omit<TopicStage, 'topics'> & { type: 'TITLE'; indexItem: number };
export type TopicRow = TopicRecord & { type?: undefined; indexItem: number };
export type HomeRow = TitleRow | TopicRow;

/** The React key of a row. A topic keeps its key, and so stays open, when its place on the road changes. */
export const rowKey = (row: HomeRow) =>
  row.type === 'TITLE' ? `title-${row.indexItem}` : `topic-${row.id}`;
