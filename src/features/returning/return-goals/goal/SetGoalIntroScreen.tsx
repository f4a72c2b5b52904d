import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const SetGoalIntroScreen = () => null;

export default screen(SCREEN_NAME.SET_GOAL_SCREEN, SetGoalIntroScreen);
