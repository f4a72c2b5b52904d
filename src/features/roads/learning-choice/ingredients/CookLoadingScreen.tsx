import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const CookLoadingScreen = () => null;

export default screen(SCREEN_NAME.COOK_LOADING_SCREEN, CookLoadingScreen);
