import { useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { useClub } from '#/features/club/club-base/club';
import { sendSocketChat } from '#/features/club/club-base/connection/connections';
import { APP, NAMELESS, type ClubRoomUser } from '#/features/club/club-base/records';
import type { Room } from '#/features/club/club-game/room';
import { trackInRoom } from '#/features/club/club-game/tracking';

import { ModalLeaveMessage } from './ModalLeaveMessage';
import { ModalQuicklyMessages } from './ModalQuicklyMessages';

/**
 * The person whom the learner has chosen. With `isWriting`, the message opens at once, without the person's
 * card.
 */
export interface Addressee {
  user: ClubRoomUser;
  isWriting: boolean;
}

interface Props {
  room: Room;
  to?: Addressee;
  /** Called when the card and the message have closed. */
  onClose: () => void;
  /** Called when the message has been sent, and its window has closed. */
  onWritten: () => void;
}

/**
 * The card of another person in the room, and a message to them. Each time, the message starts as the same
 * greeting.
 */
export const PartnerMessages = ({ to, ...props }: Props) =>
  to ? <Messages {...props} to={to} /> : null;

/**
 * The visible window, or why it is closing. `turned` means that the card closes, and the message opens next.
 */
type Step = 'card' | 'message' | 'turned' | 'sent' | 'closed';

function Messages({
  room,
  to: { user, isWriting },
  onClose,
  onWritten,
}: Props & { to: Addressee }) {
  const { userInfoFromApp } = useClub();
  const [step, setStep] = useState<Step>(isWriting ? 'message' : 'card');
  const close = () => setStep('closed');

  function send(content: string) {
    trackInRoom(room, 'gui_tin_nhan');
    const isOut = sendSocketChat('/app/ovdiscuss-stream/chat/normal_message', {
      receiver_id: user.club_user_id,
      content,
      user_from: APP,
      media_message_type: null,
      sender_id: room.me,
    });
    if (isOut) setStep('sent');
    else showError();
  }

  function onHidden() {
    if (step === 'turned') {
      setStep('message');
      return;
    }
    if (step === 'sent') onWritten();
    onClose();
  }

  return (
    <>
      <ModalLeaveMessage
        user={user}
        isVisible={step === 'card'}
        onWrite={() => setStep('turned')}
        onClose={close}
        onHidden={onHidden}
      />
      <ModalQuicklyMessages
        user={user}
        from={userInfoFromApp.name || NAMELESS}
        isVisible={step === 'message'}
        onSend={send}
        onClose={close}
        onHidden={onHidden}
      />
    </>
  );
}
