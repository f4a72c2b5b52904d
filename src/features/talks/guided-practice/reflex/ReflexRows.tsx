import type { RefObject } from 'react';

import { LMChatImage } from '#/features/talks/chunking-steps/spoken/picture/LMChatImage';
import { ImproveButton } from '#/features/talks/voice-chat/chat/ImproveButton';
import type { PopupImproveSentencesHandle } from '#/features/talks/voice-chat/improve/PopupImproveSentences';
import { CommonColors } from '#/theme/colors';
import type { Id } from '#/utils/id';

import { ChatTyping, LMChat } from '../chat/LMChat';
import type { PracticePageProps } from '../page';
import type { Answer, TutorLine } from './reflex-talk';
import { reflexGrammar } from './requests';
import type { ReflexTalkState } from './use-reflex-talk';

interface Props extends Pick<PracticePageProps<unknown>, 'handleShowImages'> {
  talk: ReflexTalkState;
  conversation_id?: Id;
  improveRef: RefObject<PopupImproveSentencesHandle | null>;
}

export function ReflexRows({ talk, conversation_id, handleShowImages, improveRef }: Props) {
  const { rows, hint, isHintShown, isReplyAwaited, avatar, audioRef } = talk;

  const improve = { request: reflexGrammar, improveRef };

  function renderRow(row: TutorLine | Answer, index: number) {
    if (row.isUser) {
      const { text, message_id } = row;
      return (
        <LMChat key={index} isUser text={text} audioRef={audioRef}>
          <ImproveButton {...improve} sentence={text} turn={{ message_id, conversation_id }} />
        </LMChat>
      );
    }
    const { images, avatar: avatarUrl, ...line } = row;
    if (!images) return <LMChat key={index} {...line} avatarUrl={avatarUrl} audioRef={audioRef} />;
    return (
      <LMChatImage
        key={index}
        arrImages={images}
        avatarUrl={avatarUrl}
        onPressImage={(indexShow) => handleShowImages({ listImageShow: images, indexShow })}
      />
    );
  }

  return (
    <>
      {rows.map(renderRow)}
      {isHintShown && (
        <LMChat isUser isSuggest text={hint} audioRef={audioRef}>
          <ImproveButton
            {...improve}
            sentence={hint}
            turn={{ conversation_id }}
            color={CommonColors.jade_green}
          />
        </LMChat>
      )}
      {isReplyAwaited && <ChatTyping avatarUrl={avatar} />}
    </>
  );
}
