import { goBack } from '#/services/navigation';

import { ClubNotice } from './ClubNotice';

interface Props {
  isVisible: boolean;
  /** Why the game is over. */
  text?: string;
  onClose: () => void;
}

/** Tells the learner that the game is over. Its only button leaves the room. */
export const ModalActivityEnded = ({ text = 'Thời gian chơi đã hết', ...notice }: Props) => (
  <ClubNotice
    {...notice}
    title="Hoạt động kết thúc"
    text={`${text}\n Bạn ra sảnh hóng tiếp nhé.`}
    choices={[{ text: 'Thoát ra sảnh Club', onChosen: goBack }]}
  />
);
