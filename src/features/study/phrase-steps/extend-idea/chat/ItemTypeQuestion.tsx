import { useState } from 'react';

import { TranslateToggle } from '#/components/chat/ChatControl';
import { ggTranslate, showUntranslated } from '#/components/markup/requests';
import { useRequest } from '#/store/use-request';

import { TextBubble, type ChatMessage } from '../../components/messages';

export interface QnaChatItem extends ChatMessage {
  /** Whether the text can be translated. */
  translate?: boolean;
}

interface Props {
  item: QnaChatItem;
  onPlay: (audio: string) => void;
}

/** A text of the chat, with a button that translates it. */
export function ItemTypeQuestion({ item, onPlay }: Props) {
  const [translate, isLoading] = useRequest(ggTranslate);
  const [translation, setTranslation] = useState('');
  const [isShown, setShown] = useState(false);
  const word = item.content;

  function handleTranslate() {
    if (translation) return setShown(!isShown);
    translate({
      data: { word: word ?? '' },
      onSuccess({ sentences = [] }) {
        setTranslation(sentences.map(({ trans = '' }) => `${trans} `).join(''));
        setShown(true);
      },
      onFail: showUntranslated,
    });
  }

  return (
    <>
      <TextBubble message={item} translation={isShown ? translation : ''} onPlay={onPlay} />
      {item.translate && !!word && (
        <TranslateToggle isOn={isShown} isLoading={isLoading} onPress={handleTranslate} />
      )}
    </>
  );
}
