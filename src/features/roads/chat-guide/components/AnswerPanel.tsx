import { TypingBar } from '#/components/chat/TypingBar';

import { draftOf, type Chat } from '../logic/chat';
import type { ChatGuideAction } from '../messages';
import { ExpandComponent } from './ExpandComponent';
import { FooterGroupButton } from './FooterGroupButton';

interface Props {
  chat: Chat;
  handleChooseOption: (option: ChatGuideAction) => void;
  handleSubmit: (text: string) => void;
}

/** The controls with which the learner answers or leaves the chat. A time is picked in a sheet instead. */
export function AnswerPanel({ chat, handleChooseOption, handleSubmit }: Props) {
  const [action] = chat.phase === 'learnersTurn' ? chat.actions : [];
  switch (action?.type) {
    case 'MULTIPLE_CHOICE':
      return <ExpandComponent actions={chat.actions} handleChooseOption={handleChooseOption} />;
    case 'TYPING':
      return <TypingBar draft={draftOf(chat)} handleSubmit={handleSubmit} />;
    case 'END_FLOW':
    case 'EXIT_FLOW':
      return <FooterGroupButton action={action} />;
    default:
      return null;
  }
}
