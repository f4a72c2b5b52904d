import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const NotificationHomeScreen = () => null;

export default screen(SCREEN_NAME.NOTIFICATION_HOME_SCREEN, NotificationHomeScreen);
