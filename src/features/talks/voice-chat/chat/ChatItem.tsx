import { useLayoutEffect, useRef, useState, type Ref, type RefObject } from 'react';

import type { Id } from '#/utils/id';

import type { ChatBubble } from '../chat-bubble';
import type { PopupImproveSentencesHandle } from '../improve/PopupImproveSentences';
import type { ChatAudioPlayerHandle } from '../voice/ChatAudioPlayer';
import { MessageRow } from './MessageRow';
import { SituationCard } from './SituationCard';

export interface ChatItemHandle {
  /** Points at the situation card, or stops doing so. */
  handleUpdateVisibleToolTip: (isVisible: boolean) => void;
}

export interface ChatItemProps {
  ref?: Ref<ChatItemHandle>;
  data: ChatBubble;
  /** The character's picture. */
  imageUser?: string;
  /** The tutor is at it: nothing is replayed. */
  disableHint?: boolean;
  /** The learner's sentences are looked at for what to improve. */
  checkGrammar?: boolean;
  /** The learner has made the situation. Its topic goes along with the correction's request. */
  fromCreateSituation?: boolean;
  topicId?: Id | null;
  isDefaultTopic?: boolean;
  /** The tutor's player, where it takes orders from the bubbles. */
  audioRef?: RefObject<Pick<
    ChatAudioPlayerHandle,
    'onPlayAudio' | 'onPauseAndSaveStatusBefore'
  > | null>;
  improveRef?: RefObject<PopupImproveSentencesHandle | null>;
  /** The improvement sheet has been opened. */
  handleImprove?: () => void;
  /** The card's tooltip has closed, in whatever way. */
  handleCloseToolTipItem?: () => void;
  onPressSound?: (audio?: string) => void;
  /** The sentence has got into the learner's lesson sets, or out of the last of them. */
  onSaved?: (sentence: string, isSaved: boolean) => void;
}

/** One row of a chat by voice, whatever it holds. */
export function ChatItem({
  ref,
  disableHint,
  handleImprove,
  onPressSound,
  onSaved,
  handleCloseToolTipItem,
  ...props
}: ChatItemProps) {
  const { customData, isUser } = props.data;

  // A screen makes its callbacks anew with every change of the chat. The row is to have the same
  // ones each time, or every change would draw all rows.
  const now = useRef({ handleImprove, onPressSound, onSaved });
  useLayoutEffect(() => {
    now.current = { handleImprove, onPressSound, onSaved };
  });
  const [steady] = useState(() => ({
    handleImprove: () => now.current.handleImprove?.(),
    onPressSound: (audio?: string) => now.current.onPressSound?.(audio),
    onSaved: (sentence: string, isSaved: boolean) => now.current.onSaved?.(sentence, isSaved),
  }));

  return customData ? (
    <SituationCard ref={ref} data={customData} onTooltipClosed={handleCloseToolTipItem} />
  ) : (
    <MessageRow
      {...props}
      {...steady}
      // Of the learner's own rows nothing is replayed.
      disableHint={!isUser && disableHint}
    />
  );
}
