import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

import type { PracticeGptParams } from '../route-params';

const PracticeGptTab = (_: { data?: PracticeGptParams }) => null;

export default screen(SCREEN_NAME.PRACTICE_GPT_TAB, PracticeGptTab);
