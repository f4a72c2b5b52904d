import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const FinishPlanScreen = () => null;

export default screen(SCREEN_NAME.FINISH_PLAN_SCREEN, FinishPlanScreen);
