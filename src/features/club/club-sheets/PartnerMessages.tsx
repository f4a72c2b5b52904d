import type { ClubRoomUser } from '#/features/club/club-base/records';
import type { Room } from '#/features/club/club-game/room';

interface Props {
  room: Room;
  /** Whom the learner looks at, or writes to at once. */
  to?: { user: ClubRoomUser; isWriting: boolean };
  onClose: () => void;
  /** The message has gone out. */
  onWritten: () => void;
}

/** Somebody's card, and a few words for them. */
export const PartnerMessages = (_props: Props) => null;
