import { useRef, useState } from 'react';
import { View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { ChatList } from '#/components/chat/ChatList';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { CARD_ID, type ChatBubble } from '../chat-bubble';
import {
  PopupImproveSentences,
  type PopupImproveSentencesHandle,
} from '../improve/PopupImproveSentences';
import { ChatItem, type ChatItemHandle } from './ChatItem';

const tutor = { isUser: false };
const learner = { isUser: true };
const turn = { ...learner, message_id: 7, conversation_id: 1, ai_lumora_topic_id: 2 };

const MESSAGES = [
  { ...tutor, title: 'hello! What would you like to <blue>uống</blue> today?', audio: '/a.mp3' },
  { ...turn, title: 'i like tea' },
  { ...tutor, title: 'Good choice.', is_saved: true },
  { ...tutor, title: 'Mình nghe hông kịp, bạn nói chậm lại xíu giúp mình nha 🙁', isError: true },
  { ...turn, title: 'I would like a cup of green tea with a little sugar, please. 50% off?' },
  { ...learner, title: 'Could I have some milk with it?', isSuggest: true },
  { ...learner, title: '', isTyping: true },
  { ...tutor, title: '', isTyping: true },
];

const CARD: ChatBubble = {
  ...tutor,
  idNow: CARD_ID,
  title: '',
  customData: {
    situation: 'Bạn vào quán trà gần nhà và muốn gọi một ly trà.',
    tasks: [{ text: 'Gọi đồ uống' }, { text: 'Hỏi giá và trả tiền' }],
  },
};

const ROWS: ChatBubble[] = MESSAGES.map((row, index) => ({ ...row, idNow: index + 2 }));

export default function ChatItemDemo() {
  const card = useRef<ChatItemHandle>(null);
  const improvement = useRef<PopupImproveSentencesHandle>(null);
  const [count, setCount] = useState(ROWS.length);
  const [closings, setClosings] = useState(0);
  const rows = [CARD, ...ROWS.slice(0, count)];

  return (
    <>
      <View style={{ height: ratioW(560), backgroundColor: CommonColors.black }}>
        <ChatList jumps contentStyle={{ flexGrow: 1, justifyContent: 'flex-end' }}>
          {rows.map((row) => (
            <ChatItem
              key={row.idNow}
              checkGrammar
              data={row}
              ref={row.customData ? card : undefined}
              improveRef={improvement}
              handleCloseToolTipItem={() => setClosings(closings + 1)}
            />
          ))}
        </ChatList>
      </View>
      <GlobalButton
        isLinear
        text={`Hướng dẫn (${closings})`}
        onPress={() => card.current?.handleUpdateVisibleToolTip(true)}
      />
      <GlobalButton isLinear text="Từ đầu" onPress={() => setCount(0)} />
      <GlobalButton isLinear text="Thêm một dòng" onPress={() => setCount(count + 1)} />
      <PopupImproveSentences ref={improvement} />
    </>
  );
}
