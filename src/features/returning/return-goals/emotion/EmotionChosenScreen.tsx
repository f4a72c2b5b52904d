import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const EmotionChosenScreen = () => null;

export default screen(SCREEN_NAME.RETENTION_EMOTION_SCREEN, EmotionChosenScreen);
