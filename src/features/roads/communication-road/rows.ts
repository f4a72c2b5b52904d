import type { TopicRecord, TopicStage } from './road';

/** The rows of the road: stage titles and topics. `indexItem` is a row's index on the whole road. */
export type TitleRow = Omit<TopicStage, 'topics'> & { type: 'TITLE'; indexItem: number };
export type TopicRow = TopicRecord & { type?: undefined; indexItem: number };
export type HomeRow = TitleRow | TopicRow;

/** The React key of a row. A topic keeps its key, and so stays open, when its place on the road changes. */
export const rowKey = (row: HomeRow) =>
  row.type === 'TITLE' ? `title-${row.indexItem}` : `topic-${row.id}`;
