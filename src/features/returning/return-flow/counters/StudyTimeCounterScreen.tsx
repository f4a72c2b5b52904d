import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const StudyTimeCounterScreen = () => null;

export default screen(SCREEN_NAME.STUDY_TIME_COUNTER_SCREEN, StudyTimeCounterScreen);
