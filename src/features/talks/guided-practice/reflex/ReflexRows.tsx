import type { RefObject } from 'react';

import { LMChatImage } from '#/features/talks/chunking-steps/spoken/picture/LMChatImage';
import { ImproveButton } from '#/features/talks/voice-chat/chat/ImproveButton';
import type { PopupImproveSentencesHandle } from '#/features/talks/voice-chat/improve/PopupImproveSentences';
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
  /** The sheet with a better sentence has been opened. */
  onImprove: () => void;
}

export function ReflexRows({ talk, conversation_id, handleShowImages, ...sheet }: Props) {
  const { rows, hint, isHintShown, isReplyAwaited, avatar, audioRef } = talk;

  const renderImprove = (sentence: string, message_id?: Id) => (
    <ImproveButton
      sentence={sentence}
      turn={{ message_id, conversation_id }}
      request={reflexGrammar}
      improveRef={sheet.improveRef}
      onOpen={sheet.onImprove}
    />
  );

  function renderRow(row: TutorLine | Answer, index: number) {
    if (row.isUser) {
      return (
        <LMChat key={index} isUser text={row.text} audioRef={audioRef}>
          {renderImprove(row.text, row.message_id)}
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
          {renderImprove(hint)}
        </LMChat>
      )}
      {isReplyAwaited && <ChatTyping avatarUrl={avatar} />}
    </>
  );
}
