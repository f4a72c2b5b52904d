import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const ComebackScreen = () => null;

export default screen(SCREEN_NAME.COMEBACK_SCREEN, ComebackScreen);
