import { StyleSheet, View } from 'react-native';

import { ChatRow } from '#/components/chat/ChatRow';
import { Image } from '#/platform/drawing/image';
import { useSelector } from '#/store/selectors';
import { ratioW } from '#/theme/scale';

import type { ChatGuideMessage } from '../messages';
import { ChatGuideLessonCard } from './ChatGuideLessonCard';
import { TextWithCustomContent } from './TextWithCustomContent';
import { WrapScore } from './WrapScore';

interface Props {
  data: ChatGuideMessage;
  botAvatar?: string;
}

/** A message of the chat. If this version of the app doesn't know its type, nothing is shown. */
export function ChatGuideMessageView({ data: { type, data = {}, isUser }, botAvatar }: Props) {
  const learnerAvatar = useSelector(({ user }) => user.profile?.avatar);
  const row = isUser
    ? ({ side: 'learner', avatar: learnerAvatar ?? undefined } as const)
    : ({ side: 'tutor', avatar: botAvatar } as const);

  switch (type) {
    case 'TEXT':
    case 'LESSON_REDIRECT':
    case 'SCORE':
      return (
        <ChatRow {...row} style={styles.row}>
          <TextWithCustomContent text={data.text} isUser={isUser}>
            {type === 'LESSON_REDIRECT' && <ChatGuideLessonCard data={data.lessons ?? []} />}
            {type === 'SCORE' && <WrapScore data={data.score_details ?? []} />}
          </TextWithCustomContent>
        </ChatRow>
      );
    case 'IMAGE':
      return (
        <ChatRow {...row} style={styles.pictureRow}>
          {!!data.image && <Image source={data.image} style={styles.picture} />}
        </ChatRow>
      );
    default:
      return <View />;
  }
}

const styles = StyleSheet.create({
  row: { gap: ratioW(4) },
  pictureRow: { alignItems: 'flex-end', gap: ratioW(16) },
  picture: { width: ratioW(120), height: ratioW(120), marginTop: ratioW(8) },
});
