import { ChatTyping, LMChat } from '../chat/LMChat';
import { AnswerPanel } from './AnswerPanel';
import { isAsked, type Row } from './logic/exercise';
import { bubbleOf } from './question-bubble';
import type { ServiceChat } from './use-service-chat';

interface Props {
  chat: ServiceChat;
  /** The tutor's picture. */
  avatar?: string;
}

/**
 * The rows of the chat. Once the current question has been played, the words or cards for answering it
 * appear below it.
 */
export function ListeningRows({ chat, avatar }: Props) {
  const { rows, asked, phase, question, isHintShown, audioRef } = chat;
  const bubble = { avatarUrl: avatar, audioRef };
  const hint = question?.type === 'MIX_LISTEN_SPEAK' && question.data.sentence_suggest;

  const drawRow = (row: Row) => (
    <LMChat key={row.id} {...bubble} {...(isAsked(row) ? bubbleOf(row) : row)} />
  );
  return (
    <>
      {rows.map(drawRow)}
      {asked && (phase === 'answering' || phase === 'marking') && (
        <AnswerPanel key={`panel ${asked.id}`} chat={chat} asked={asked} />
      )}
      {isHintShown && !!hint && <LMChat {...bubble} isUser isSuggest text={hint} />}
      {phase === 'checking' && <ChatTyping avatarUrl={avatar} />}
    </>
  );
}
