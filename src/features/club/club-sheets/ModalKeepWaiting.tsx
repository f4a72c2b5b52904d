import { useTurn } from '#/components/windows/turns';
import { ClubNotice } from '#/features/club/club-base/ClubNotice';
import type { RoomProps } from '#/features/club/club-game/open-game';
import { trackInRoom } from '#/features/club/club-game/tracking';

/** Asks a player who has been alone for a while whether to go on waiting. */
export function ModalKeepWaiting({ room, press }: RoomProps) {
  const isVisible = useTurn(room.patience === 'asked');

  function leave() {
    trackInRoom(room, 'thoat');
    press({ type: 'leave', to: 'lobby' });
  }

  return (
    <ClubNotice
      isFirm
      isVisible={isVisible}
      title="Chưa có bạn mới tham gia, bạn tiếp tục chờ chứ?"
      choices={[{ text: 'Tiếp tục chờ' }, { text: 'Thoát', onChosen: leave }]}
      onClose={() => press({ type: 'waitOn' })}
    />
  );
}
