import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const NotificationScreen = () => null;

export default screen(SCREEN_NAME.RENTENTION_NOTIFICATION_SCREEN, NotificationScreen);
