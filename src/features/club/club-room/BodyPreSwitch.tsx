import { ROLE } from '#/features/club/club-base/records';
import { shortName } from '#/features/club/club-game/records';
import { userAs, type Room } from '#/features/club/club-game/room';

import { BoardText, Marked } from './BoardText';

/** Half-time: what has been guessed, and whose turn it is now. */
export function BodyPreSwitch({ room }: { room: Room }) {
  const guesser = userAs(room, ROLE.owner2);
  const describer = userAs(room, ROLE.owner1);
  return (
    <BoardText
      title={
        <>
          <Marked>{guesser?.score ?? 0}</Marked>
          {` từ được ${shortName(guesser)} trả lời chính xác\nĐến lượt `}
          <Marked>{shortName(describer)}</Marked>
          {' đoán từ rồi'}
        </>
      }
    />
  );
}
