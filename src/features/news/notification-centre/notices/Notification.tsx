import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';

const Notification = () => null;

export default screen(SCREEN_NAME.NOTIFICATION_FROM_KIVO_PRO_SCREEN, Notification);
