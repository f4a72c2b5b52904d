import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

import type { SummaryPracticeGptParams } from '../route-params';

const SummaryPracticeGptTab = (_: SummaryPracticeGptParams) => null;

export default screen(SCREEN_NAME.SUMMARY_PRACTICE_GPT_SCREEN, SummaryPracticeGptTab, [
  'conversation_id',
]);
