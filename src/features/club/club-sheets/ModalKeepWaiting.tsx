import { ClubNotice } from '#/features/club/club-base/ClubNotice';
import type { RoomProps } from '#/features/club/club-game/open-game';

/** Nobody has come for a while. */
export const ModalKeepWaiting = ({ room, press }: RoomProps) => (
  <ClubNotice
    isVisible={room.patience === 'asked'}
    title="Chưa có bạn mới tham gia, bạn tiếp tục chờ chứ?"
    text=""
    choices={[
      { text: 'Tiếp tục chờ' },
      { text: 'Thoát', onChosen: () => press({ type: 'leave', to: 'lobby' }) },
    ]}
    onClose={() => press({ type: 'waitOn' })}
  />
);
