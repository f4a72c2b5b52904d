import { screen } from '#/components/screen';
import { MODAL_NAME } from '#/constants/route-names';

const ModalReminderFriend = () => null;

export default screen(MODAL_NAME.MODAL_REMINDER, ModalReminderFriend);
