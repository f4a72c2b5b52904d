import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const GoalRepeatScreen = () => null;

export default screen(SCREEN_NAME.GOAL_REPEAT_SCREEN, GoalRepeatScreen);
