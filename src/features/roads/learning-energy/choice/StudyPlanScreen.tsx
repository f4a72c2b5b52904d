import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const StudyPlanScreen = () => null;

export default screen(SCREEN_NAME.STUDY_PLAN_SCREEN, StudyPlanScreen);
