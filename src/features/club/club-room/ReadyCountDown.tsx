import { ROLE } from '#/features/club/club-base/records';
import { secondsLeft, type Room } from '#/features/club/club-game/room';

import { BoardText, Marked } from './BoardText';

/** Counts down until the game begins or, for a player who isn't ready, until they have to leave. */
export function ReadyCountDown({ room }: { room: Room }) {
  const count = <Marked>{`${secondsLeft(room, 'ready')}s`}</Marked>;
  return room.role === ROLE.owner1 ? (
    <BoardText title="Bạn chơi đã sẵn sàng" text={<>Hoạt động sẽ bắt đầu sau {count}</>} />
  ) : (
    <BoardText title={<>Hãy sẵn sàng trong {count}</>} text="nếu không bạn sẽ tự động rời phòng" />
  );
}
