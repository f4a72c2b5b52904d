import type { Room } from '#/features/club/club-game/room';

interface Props {
  cards: Room['cards'];
  isVisible: boolean;
  /** Whether it has reached the room. */
  onConfirm: (topics: string[]) => boolean;
  onClose: () => void;
}

/** The first player picks what is talked about. */
export const ModalChooseTopic = (_props: Props) => null;
