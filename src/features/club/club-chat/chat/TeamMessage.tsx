/*
 * Shows a fixed welcome in a partner's bubble, with a button that opens the search for friends.
 * ChatScreen puts it in place of the whole conversation when the type is 'ADMIN', so no history is
 * loaded, no socket is subscribed and there is no input field.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { ChatBubble } from '#/components/chat/ChatBubble';
import { ChatRow } from '#/components/chat/ChatRow';
import { modalFindFriendRef } from '#/components/overlay-refs';
import { Text } from '#/components/Text';
import { ClubAvatar } from '#/features/club/club-base/ClubAvatar';
import { CLUB_TRACKING, trackPress } from '#/features/club/club-base/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

/**
 * The blank lines between the three paragraphs are part of the string, so a single text element
 * shows them all.
 */
const WELCOME = [
  'Chào mừng bạn đến với Club siêu cấp của chúng mình 👏 🥳',
  'Tại đây bạn có thể bung lụa trò chuyện, tham gia thử thách với bạn bè 5 châu 4 bể 3 miền',
  'Cùng nhau tìm đối xứng tầm nào 😤',
].join('\n\n');

/**
 * The press is tracked first, whether or not the modal is there. If its ref is still empty, the
 * optional call does nothing.
 */
function findFriend() {
  trackPress(CLUB_TRACKING.TAB_CLUB_NHAN_TIN_TEAM_RUVI, 'tim_ban');
  modalFindFriendRef.current?.handleChangeVisible(true, true);
}

/** The welcome from the club's own team, which can't be answered. */
export const TeamMessage = () => (
  <ScrollView style={styles.room} contentContainerStyle={styles.content}>
    <ChatRow side="tutor" hasAvatar={false}>
      <ClubAvatar uri={Pictures.img_ruvi} size={32} />
      <ChatBubble side="tutor" style={styles.bubble}>
        <Text size={16}>{WELCOME}</Text>
        <GlobalButton
          isLinear
          text="Tìm bạn chơi ngay"
          containerStyle={styles.button}
          onPress={findFriend}
        />
      </ChatBubble>
    </ChatRow>
  </ScrollView>
);

/**
 * The gap of the bubble separates the welcome from the button, so neither needs a margin.
 */
const styles = StyleSheet.create({
  room: { flex: 1, backgroundColor: CommonColors.white },
  content: { padding: ratioW(16), paddingBottom: ratioW(40) },
  bubble: { maxWidth: ratioW(270), gap: ratioW(16) },
  button: { width: '100%' },
});
