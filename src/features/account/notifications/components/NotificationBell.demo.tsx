import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';

import { updateStatusPost } from '../store/actions';
import { NotificationBell } from './NotificationBell';

export default function NotificationBellDemo() {
  const dispatch = useDispatch();
  const tell = (has_unread_post: boolean) => () =>
    dispatch(updateStatusPost({ data: { dataStatus: { has_unread_post } } }));
  return (
    <>
      <NotificationBell />
      <NotificationBell size={48} />
      <GlobalButton isLinear text="Có tin mới" onPress={tell(true)} />
      <GlobalButton isLinear text="Đã đọc hết" onPress={tell(false)} />
    </>
  );
}
