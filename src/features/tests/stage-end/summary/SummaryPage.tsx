import { COMPLETE_STAGE_TYPE } from '#/constants/stage-codes';
import type { StageSummaries, StageSummaryEntry } from '#/features/course/learn-feed/store/road';

import { Chart } from './Chart';
import { SoundHasImproved } from './SoundHasImproved';
import { TimeLearning } from './TimeLearning';
import { WeakSound } from './WeakSound';

interface Props {
  type: StageSummaryEntry['type'];
  pages: readonly StageSummaryEntry[];
}

/**
 * A page of the summary. If several pages have the same type, all of them show the data of the first one.
 */
export function SummaryPage({ type, pages }: Props) {
  const dataOf = <Type extends keyof StageSummaries>(wanted: Type) =>
    pages.find((page) => page.type === wanted)?.data as StageSummaries[Type] | undefined;

  switch (type) {
    case COMPLETE_STAGE_TYPE.VOCAB_REWARD:
      return <Chart data={dataOf(type)} />;
    case COMPLETE_STAGE_TYPE.IPA_REWARD:
      return <SoundHasImproved data={dataOf(type)} />;
    case COMPLETE_STAGE_TYPE.IPA_IMPROVE:
      return <WeakSound data={dataOf(type)} />;
    case COMPLETE_STAGE_TYPE.STAGE_COMPLETION_TIME:
      return <TimeLearning data={dataOf(type)} />;
    default:
      return null;
  }
}
