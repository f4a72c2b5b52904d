import { SCREEN_NAME } from '#/constants/route-names';
import { CommonColors } from '#/theme/colors';

import { StatisticChart } from './StatisticChart';

/** The chart of the learner's sentence patterns. */
export const StructureChartTab = ({ isLoading }: { isLoading: boolean }) => (
  <StatisticChart
    type="structure"
    icon="message"
    title="Mẫu câu"
    unit="câu"
    colors={['#E8F8F7', '#8DDAD6', CommonColors.jade_green, '#169C94']}
    linkColors={[CommonColors.jade_green1, CommonColors.jade_green]}
    book={SCREEN_NAME.STRUCTURE_BOOK_SCREEN}
    isLoading={isLoading}
  />
);
