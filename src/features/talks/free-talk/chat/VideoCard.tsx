import { StyleSheet, View } from 'react-native';

import { ChatBubble } from '#/components/chat/ChatBubble';
import { Icon } from '#/components/graphics/Icon';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { PracticeItem } from '../conversation';
import { TalkRow, TalkText } from './TalkRow';

const INVITATION = 'Cải thiện phát âm với video hướng dẫn sau bạn nhé!';

interface Props {
  item?: PracticeItem;
  onPractised: () => void;
}

/** A card at the end of the chat. It opens a video about the word to practise. */
export function VideoCard({ item, onPractised }: Props) {
  function onPress() {
    navigate(SCREEN_NAME.CHECK_PRONUNCIATION_SCREEN, {
      data: item,
      onConfirm: () => onPractised(),
    });
    trackPress(SCREEN_TRACKING.POPUP_VIDEO, 'video');
  }

  return (
    <TalkRow side="tutor">
      <ChatBubble side="tutor" button={{ label: INVITATION, onPress }} style={styles.card}>
        <TalkText>{INVITATION}</TalkText>
        <View style={styles.picture}>
          <Image source={item?.thumbnail} style={StyleSheet.absoluteFill} />
          <View style={styles.play}>
            <Icon filled name="play" size={ratioW(20)} color={CommonColors.white} />
          </View>
        </View>
      </ChatBubble>
    </TalkRow>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, gap: ratioW(8), paddingBottom: ratioW(14) },
  picture: {
    aspectRatio: 16 / 9,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.gray18,
  },
  play: { padding: ratioW(14), borderRadius: ratioW(24), backgroundColor: CommonColors.back2 },
});
