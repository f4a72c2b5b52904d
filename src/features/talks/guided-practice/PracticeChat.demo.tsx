import { useRef } from 'react';

import { settings } from '#/constants/settings';
import { LMChatImage } from '#/features/talks/chunking-steps/spoken/picture/LMChatImage';

import { ChatTyping, LMChat } from './chat/LMChat';
import { ImageViewerModal, type ImageViewerModalHandle } from './viewer/ImageViewerModal';

const picture = (name: string) => `${settings.API_URL}/media/pictures/${name}.png`;
const PICTURES = ['town', 'people', 'table'].map((name) => picture(`intro-${name}`));
const FACE = picture('lesson-barista');

/** The chat bubbles of guided practice, with pictures that open in full screen. */
export default function PracticeChatDemo() {
  const viewer = useRef<ImageViewerModalHandle>(null);
  const audioRef = useRef(null);
  return (
    <>
      <LMChat
        audioRef={audioRef}
        audio="line.mp3"
        avatarUrl={FACE}
        text="What does the woman want to <b>bring back</b>, and what is wrong with it?"
      />
      <LMChat isUser audioRef={audioRef} text="She wants to return the shoes." />
      <LMChat isUser isSuggest audioRef={audioRef} text="They are too small for her." />
      <LMChat audioRef={audioRef} audio="line.mp3" avatarUrl={FACE} text="" />
      <LMChatImage
        avatarUrl={FACE}
        arrImages={PICTURES}
        onPressImage={(indexShow) =>
          viewer.current?.handleShow({ listImageShow: PICTURES, indexShow })
        }
      />
      <ChatTyping avatarUrl={FACE} />
      <ChatTyping isUser />
      <ImageViewerModal ref={viewer} />
    </>
  );
}
