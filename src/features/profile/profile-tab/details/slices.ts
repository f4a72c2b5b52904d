import type { MemoryCounts, StatisticItem } from '#/features/account/accounts/store/statistic';

/** The stages of memory, from new to remembered. */
export const MEMORY = [
  { status: 'new', label: 'mới học' },
  { status: 'practice', label: 'mới ôn' },
  { status: 'close_memorize', label: 'gần nhớ' },
  { status: 'memorize', label: 'đã nhớ' },
] as const;

export type ChartType = 'vocab' | 'structure';

/**
 * How many words or sentence patterns are in each stage of memory, in the order of `MEMORY`, and their sum.
 */
export function countsOf(statistics: StatisticItem[] | undefined, type: ChartType) {
  const item = statistics?.find((one) => one.type === type);
  const data = (item?.data ?? {}) as MemoryCounts;
  const counts = MEMORY.map(({ status }) => data[`${status}_${type}`] ?? 0);
  const sum = counts.reduce((total, count) => total + count, 0);
  return { counts, total: sum > 0 ? sum : 0 };
}

export interface Slice {
  /** The index of the slice's status in `MEMORY`. */
  index: number;
  /** Where the slice begins and how long it is, as shares of the ring from 0 to 1. */
  begin: number;
  share: number;
  /** The slice's share in whole percent. Absent if the slice is too thin to show it. */
  percent?: number;
}

/** A slice of at most this many percent is too thin for its label. */
const THIN = 5;

/** Divides a ring chart into slices, in the order of the counts. A count of 0 gets no slice. */
export function slicesOf(counts: readonly number[], total: number): Slice[] {
  let end = 0;
  return counts.flatMap((count, index) => {
    if (count <= 0) return [];
    const begin = end;
    const share = count / total;
    end += share;
    const percent = Math.round(share * 100);
    return { index, begin, share, percent: percent > THIN ? percent : undefined };
  });
}
