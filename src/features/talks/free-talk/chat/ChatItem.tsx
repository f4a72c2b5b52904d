import { StyleSheet, View } from 'react-native';

import { ChatBubble } from '#/components/chat/ChatBubble';
import { TranslateToggle } from '#/components/chat/ChatControl';
import type { ChatSide } from '#/components/chat/ChatRow';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { capitalizeFirstLetter } from '#/utils/texts';

import type { ChatEntry } from '../logic/talk';
import { Pictures } from '../pictures';
import { SaveControl } from './SaveControl';
import { Accent, TalkRow, TalkText } from './TalkRow';

interface Props {
  entry: ChatEntry;
  avatars: Partial<Record<ChatSide, string>>;
  /** Whether the talk is over. Only then can sentences be saved. */
  isFinished: boolean;
  onFlipTranslation: () => void;
  onSaved: (isSaved: boolean) => void;
}

export function ChatItem({ entry, avatars, isFinished, onFlipTranslation, onSaved }: Props) {
  const { conversation_text: text, conversation_text_translated, isShowTranslate = false } = entry;

  switch (entry.type) {
    case 'introduce':
      return (
        <View style={[styles.card, styles.introduction]}>
          <TalkText weight="semibold" style={[styles.cardText, styles.centred]}>
            {text}
          </TalkText>
        </View>
      );
    case 'CORRECT':
      return <Congratulation />;
    case 'USER':
      return (
        <TalkRow side="learner" avatar={avatars.learner}>
          <ChatBubble side="learner" style={styles.spoken}>
            <TalkText>{capitalizeFirstLetter(text)}</TalkText>
          </ChatBubble>
        </TalkRow>
      );
    default:
      return (
        <TalkRow side="tutor" avatar={avatars.tutor}>
          <ChatBubble side="tutor">
            <TalkText>{text}</TalkText>
            {isShowTranslate && (
              <TalkText size={14} style={styles.translation}>
                {conversation_text_translated}
              </TalkText>
            )}
          </ChatBubble>
          <TranslateToggle isOn={isShowTranslate} onPress={onFlipTranslation} />
          {isFinished && <SaveControl message={entry} onChange={onSaved} />}
        </TalkRow>
      );
  }
}

const Congratulation = () => (
  <View style={[styles.card, styles.congratulation]}>
    <Image source={Pictures.congrat} style={styles.picture} />
    <TalkText size={14} style={styles.cardText}>
      Woww, bạn vừa nói được <Accent>CÂU TIẾNG ANH ĐẦY ĐỦ</Accent> chỉ sau 4 phút. Thật tuyệt
      vờiiiiii!
    </TalkText>
  </View>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12), borderRadius: ratioW(16) },
  introduction: { padding: ratioW(16), backgroundColor: CommonColors.peri6 },
  congratulation: { padding: ratioW(12), backgroundColor: CommonColors.yellow6 },
  cardText: { flex: 1 },
  centred: { textAlign: 'center' },
  picture: { width: ratioW(78), height: ratioW(78) },
  // Keeps the bubble visible, even if nothing was heard.
  spoken: { minWidth: ratioW(48) },
  translation: { marginTop: ratioW(4), color: CommonColors.gray12 },
});
