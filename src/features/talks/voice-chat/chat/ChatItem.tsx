import { useLayoutEffect, useRef, useState, type Ref, type RefObject } from 'react';

import type { Id } from '#/utils/id';

import type { ChatBubble } from '../chat-bubble';
import type { PopupImproveSentencesHandle } from '../improve/PopupImproveSentences';
import type { ChatAudioPlayerHandle } from '../voice/ChatAudioPlayer';
import { MessageRow } from './MessageRow';
import { SituationCard } from './SituationCard';

export interface ChatItemHandle {
  /** Shows or hides the tooltip of the situation card. */
  handleUpdateVisibleToolTip: (isVisible: boolean) => void;
}

export interface ChatItemProps {
  ref?: Ref<ChatItemHandle>;
  data: ChatBubble;
  /** The character's picture. */
  imageUser?: string;
  /** Disables the replay buttons of the tutor's messages, for instance while the tutor is answering. */
  disableHint?: boolean;
  /** Offers improvements of the learner's sentences. */
  checkGrammar?: boolean;
  /**
   * Set for situations that learners have made up. Requests for improvements then contain `topicId` and
   * `isDefaultTopic`.
   */
  fromCreateSituation?: boolean;
  topicId?: Id | null;
  isDefaultTopic?: boolean;
  /**
   * The tutor's player. If it is set, the bubble's buttons play and pause it directly, and also call the
   * callbacks below.
   */
  audioRef?: RefObject<Pick<
    ChatAudioPlayerHandle,
    'onPlayAudio' | 'onPauseAndSaveStatusBefore'
  > | null>;
  improveRef?: RefObject<PopupImproveSentencesHandle | null>;
  /** Called when the learner opens the sheet with an improvement. */
  handleImprove?: () => void;
  /** Called when the tooltip of the situation card has closed, for whatever reason. */
  handleCloseToolTipItem?: () => void;
  onPressSound?: (audio?: string) => void;
  /**
   * Called when the sentence has been added to a lesson set, or removed from the last set that contained it.
   */
  onSaved?: (sentence: string, isSaved: boolean) => void;
}

/** One row of a chat by voice: the situation card, or a message. */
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

  // Callbacks that never change. The screen's own callbacks are new whenever the chat changes. If they were
  // passed on, all rows would render again each time.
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
      // The learner's own rows have no replay button, so they needn't render again when `disableHint`
      // changes.
      disableHint={!isUser && disableHint}
    />
  );
}
