import { SCREEN_NAME } from '#/constants/route-names';

import { StatisticChart } from './StatisticChart';

/** The chart of the learner's words and phrases. */
export const ChartTab = ({ isLoading }: { isLoading: boolean }) => (
  <StatisticChart
    type="vocab"
    icon="book"
    title="Từ & cụm"
    unit="từ"
    colors={['#FFE5CC', '#FFBD80', '#FFA24D', '#FF7B01']}
    book={SCREEN_NAME.VOCABULARY_BOOK_SCREEN}
    isLoading={isLoading}
  />
);
