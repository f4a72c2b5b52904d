import { TypingBar } from '#/components/chat/TypingBar';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { osName } from '#/platform/device';

import { SpeakBar } from '../frame/SpeakBar';
import { countBlanks } from './logic/questions';
import type { ServiceChat } from './use-service-chat';

interface Props {
  chat: ServiceChat;
  onFinish: () => void;
}

/**
 * The controls for answering the current question, below the chat. Questions with cards have none here,
 * because the cards are in the chat.
 */
export function PracticeListeningFooter({ chat, onFinish }: Props) {
  const { phase, question, asked, isOver, send } = chat;
  if (isOver) return <ResultFooter text="Hoàn thành" onPress={onFinish} />;

  const isOpen = phase === 'answering';
  switch (question?.type) {
    case 'MIX_LISTEN_FILL_CHOOSING':
      if (!isOpen && phase !== 'asking') return null;
      return (
        <ResultFooter
          text="Kiểm tra"
          disabled={!isOpen || asked?.chosen.length !== countBlanks(question.data)}
          onPress={() => send('checkWords')}
        />
      );
    case 'MIX_LISTEN_SPEAK':
      return (
        isOpen && (
          <SpeakBar
            isSending={chat.isSending}
            onRecordFinish={chat.answerAloud}
            handleSuggest={question.data.sentence_suggest ? () => send('toggleHint') : undefined}
            onPass={() => send('pass')}
          />
        )
      );
    case 'MIX_LISTEN_FILL_TYPING':
      return (
        isOpen && (
          <TypingBar
            isFocus={osName === 'ios'}
            handleSubmit={(text) => send({ type: 'typed', text })}
          />
        )
      );
    default:
      return null;
  }
}
