import { useState } from 'react';

import { ClubNotice } from '#/features/club/club-base/ClubNotice';
import type { RoomProps } from '#/features/club/club-game/open-game';
import { partnerOf } from '#/features/club/club-game/room';

/** The partner would like another game. */
export function ModalContinueInvitation({ room, press }: RoomProps) {
  const [isAnswered, setAnswered] = useState(false);

  function accept() {
    press({ type: 'accept' });
    // It comes back where the answer didn't go out.
    setAnswered(false);
  }

  return (
    <ClubNotice
      isVisible={room.isInvited && !isAnswered}
      title="Lời mời tham gia"
      text={`${partnerOf(room)?.username ?? ''} muốn tiếp tục tham gia hoạt động cùng bạn.`}
      choices={[
        { text: 'Chấp nhận', onChosen: accept },
        { text: 'Từ chối', onChosen: () => press({ type: 'leave', to: 'lobby' }) },
      ]}
      onClose={() => setAnswered(true)}
    />
  );
}
