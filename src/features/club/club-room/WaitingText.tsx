import { ROLE } from '#/features/club/club-base/records';
import { isPlayer, userAs, type Room } from '#/features/club/club-game/room';

import { BoardText } from './BoardText';
import { ReadyCountDown } from './ReadyCountDown';

/** The message before a game: what the learner is waiting for, or what they have to do. */
export function WaitingText({ room }: { room: Room }) {
  const { role, info, isReady } = room;
  if (room.isLoading) return <BoardText title="Đang kết nối..." />;
  if (role === ROLE.owner1) {
    if (!userAs(room, ROLE.owner2)) return <BoardText title="Đang đợi bạn học tham gia ..." />;
    if (!isReady) return <BoardText title="Chờ bạn chơi sẵn sàng nhé" />;
  } else {
    if (!info.activity) {
      return <BoardText title="Đợi một lát" text="Bạn chơi đang chọn hoạt động" />;
    }
    if (isReady || !isPlayer(role)) return <BoardText title="Chờ bạn chơi bắt đầu hoạt động" />;
  }
  // The room has yet to answer a press, or the connection to it is lost.
  if (room.ends.ready === undefined) return <BoardText title="Đợi một lát" />;
  return <ReadyCountDown room={room} />;
}
