import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const FeedbackScreen = () => null;

export default screen(SCREEN_NAME.PLAN_FEEDBACK_SCREEN, FeedbackScreen);
