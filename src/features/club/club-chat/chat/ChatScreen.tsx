import { Fragment, useRef } from 'react';
import { StyleSheet, type FlatList } from 'react-native';

import { screen, type ScreenProps } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';
import { NAMELESS } from '#/features/club/club-base/records';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { CommonColors } from '#/theme/colors';

import type { ClubConversation } from '../records';
import { HeaderChat } from './HeaderChat';
import { Hi } from './Hi';
import { InputToolbar } from './InputToolbar';
import { MessageList } from './MessageList';
import { TeamMessage } from './TeamMessage';
import { useConversation } from './use-conversation';

interface Props {
  partner: ClubConversation;
  name: string;
}

function Conversation({ partner, name }: Props) {
  const { write, ...conversation } = useConversation(partner);
  const list = useRef<FlatList>(null);

  function send(content: string) {
    list.current?.scrollToOffset({ offset: 0, animated: false });
    write(content);
  }

  return (
    <KeyboardRoom style={styles.room}>
      <MessageList ref={list} partnerId={partner.club_user_id} {...conversation}>
        <Hi
          avatar={partner.avatar}
          title={`Vẫy tay chào ${name} nào`}
          txtButton="Vẫy tay"
          sentHi={send}
        />
      </MessageList>
      <InputToolbar handleSentMessageProp={send} />
    </KeyboardRoom>
  );
}

/** The learner's chat with another member of the club, or the welcome from the club's own team. */
function ChatScreen({ userInfo }: ScreenProps<typeof SCREEN_NAME.CHAT_SCREEN, ['userInfo']>) {
  const name = userInfo.nickname || userInfo.name || NAMELESS;
  return (
    // If two conversations are pressed quickly, the second press only gives this screen another `userInfo`.
    // The key then resets everything below for the new partner.
    <Fragment key={userInfo.club_user_id}>
      <HeaderChat userInfo={userInfo} name={name} />
      {userInfo.type === 'ADMIN' ? (
        <TeamMessage />
      ) : (
        <Conversation partner={userInfo} name={name} />
      )}
    </Fragment>
  );
}

export default screen(SCREEN_NAME.CHAT_SCREEN, ChatScreen, ['userInfo']);

const styles = StyleSheet.create({
  room: { flex: 1, backgroundColor: CommonColors.white },
});
