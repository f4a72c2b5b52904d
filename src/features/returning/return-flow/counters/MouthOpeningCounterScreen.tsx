import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const MouthOpeningCounterScreen = () => null;

export default screen(SCREEN_NAME.OPEN_MOUTH_SCREEN, MouthOpeningCounterScreen);
