import type { MemoryCounts, StatisticItem } from '#/features/account/accounts/store/statistic';

/** How well something is remembered, from new to for good. */
export const MEMORY = [
  { status: 'new', label: 'mới học' },
  { status: 'practice', label: 'mới ôn' },
  { status: 'close_memorize', label: 'gần nhớ' },
  { status: 'memorize', label: 'đã nhớ' },
] as const;

export type ChartType = 'vocab' | 'structure';

/** The four counts in the order of `MEMORY`, and their sum. */
export function countsOf(statistics: StatisticItem[] | undefined, type: ChartType) {
  const item = statistics?.find((one) => one.type === type);
  const data = (item?.data ?? {}) as MemoryCounts;
  const counts = MEMORY.map(({ status }) => data[`${status}_${type}`] ?? 0);
  const sum = counts.reduce((total, count) => total + count, 0);
  return { counts, total: sum > 0 ? sum : 0 };
}

export interface Slice {
  /** The place of its status in `MEMORY`. */
  index: number;
  /** Parts of the whole ring, from 0 to 1. */
  begin: number;
  share: number;
  /** In whole percent; absent where the slice has no room for it. */
  percent?: number;
}

/** A slice in percent that is too thin for its figure. */
const THIN = 5;

/** The slices of the ring, one behind the other. What counts nothing has none. */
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
