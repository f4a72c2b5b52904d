import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const WaveScreen = () => null;

export default screen(SCREEN_NAME.WAVE_SCREEN, WaveScreen);
