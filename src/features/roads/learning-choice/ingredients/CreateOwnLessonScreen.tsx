import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const CreateOwnLessonScreen = () => null;

export default screen(SCREEN_NAME.CREATE_OWN_LESSON_SCREEN, CreateOwnLessonScreen);
