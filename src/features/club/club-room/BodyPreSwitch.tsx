import { useState } from 'react';

import { ROLE } from '#/features/club/club-base/records';
import { shortName } from '#/features/club/club-game/records';
import { isPlayer, userAs, type Room } from '#/features/club/club-game/room';
import { isSame } from '#/utils/id';

import { BoardText, Marked } from './BoardText';

/** The message at half-time: how many words were guessed, and who guesses next. */
export function BodyPreSwitch({ room }: { room: Room }) {
  // Kept in state, because the players swap roles while the message is still visible.
  const [guesserId] = useState(userAs(room, ROLE.owner2)?.club_user_id);
  const players = room.info.users?.filter(({ role }) => isPlayer(role)) ?? [];
  const guesser = players.find(({ club_user_id }) => isSame(club_user_id, guesserId));
  const describer = players.find((player) => player !== guesser);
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
