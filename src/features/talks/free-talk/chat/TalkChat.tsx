import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ChatDots } from '#/components/chat/ChatDots';
import { ChatList, type ChatListHandle } from '#/components/chat/ChatList';
import { useSelector } from '#/store/selectors';
import { ratioW } from '#/theme/scale';

import type { Talk, TalkEvent } from '../logic/talk';
import { ChatItem } from './ChatItem';
import { EndCards } from './EndCards';
import { TalkRow } from './TalkRow';

interface Props {
  talk: Talk;
  send: (event: TalkEvent) => void;
  botAvatar?: string;
  /** Called when the learner has practised the word that the end of the chat suggests. */
  onPractised: () => void;
}

/** The chat of a free talk. When the talk has finished, cards below the messages show how it went. */
export function TalkChat({ talk, send, botAvatar, onPractised }: Props) {
  const { chat, phase, isVideoShown } = talk;
  const learnerAvatar = useSelector(({ user }) => user.profile?.avatar);
  const avatars = { tutor: botAvatar, learner: learnerAvatar ?? undefined };
  const isFinished = phase === 'finished';
  const awaited = phase === 'waiting' ? 'tutor' : phase === 'transcribing' ? 'learner' : undefined;

  // The chat scrolls to its end as it grows. If the learner opens the translation of an earlier message, the
  // chat stays at that message until the talk continues.
  const list = useRef<ChatListHandle>(null);
  const moment = `${chat.length} ${phase} ${isVideoShown}`;
  const [lookedBackAt, setLookedBackAt] = useState<string>();
  useEffect(() => {
    list.current?.scrollToEnd();
  }, [moment]);

  function flipTranslation(index: number) {
    setLookedBackAt(index === chat.length - 1 && !isFinished ? undefined : moment);
    send({ type: 'flipTranslation', index });
  }

  return (
    <ChatList ref={list} followsEnd={lookedBackAt !== moment}>
      {chat.map((entry, index) => (
        <ChatItem
          key={index}
          entry={entry}
          avatars={avatars}
          isFinished={isFinished}
          onFlipTranslation={() => flipTranslation(index)}
          onSaved={(isSaved) => send({ type: 'saved', text: entry.conversation_text, isSaved })}
        />
      ))}
      {awaited && (
        <TalkRow side={awaited} avatar={avatars[awaited]}>
          <ChatDots side={awaited} />
        </TalkRow>
      )}
      {isFinished ? (
        <EndCards {...talk} onPractised={onPractised} />
      ) : (
        <View style={styles.strip} />
      )}
    </ChatList>
  );
}

const styles = StyleSheet.create({
  // Room for the toast above the record button.
  strip: { height: ratioW(24) },
});
