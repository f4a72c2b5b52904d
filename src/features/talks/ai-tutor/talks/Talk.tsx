import { useRef, type ComponentProps, type ReactNode } from 'react';

import {
  ModalServey,
  type ModalServeyHandle,
} from '#/features/feedback/reports-and-surveys/ModalServey';
import { ChatItem, type ChatItemProps } from '#/features/talks/voice-chat/chat/ChatItem';
import { FooterFinishTask } from '#/features/talks/voice-chat/frame/FooterFinishTask';
import { ModalFinish, type ModalFinishHandle } from '#/features/talks/voice-chat/frame/ModalFinish';
import {
  PopupImproveSentences,
  type PopupImproveSentencesHandle,
} from '#/features/talks/voice-chat/improve/PopupImproveSentences';
import type { VoiceChat } from '#/features/talks/voice-chat/types';
import { VoiceChatBody } from '#/features/talks/voice-chat/VoiceChatBody';
import { useBackPress } from '#/hooks/back-press';
import type { Id } from '#/utils/id';

import type { SituationSurvey } from '../situations';
import { trackTalk } from './tracking';

type BodyProps = ComponentProps<typeof VoiceChatBody>;

export interface TalkProps extends Pick<
  BodyProps,
  'picture' | 'veil' | 'ambience' | 'isShowMute' | 'report' | 'children'
> {
  chat: VoiceChat;
  /** The topic's id, for analytics. */
  topicId?: Id | null;
  /** Props for all bubbles of the chat. */
  bubbles: Omit<ChatItemProps, 'data' | 'disableHint' | 'improveRef' | 'onPressSound' | 'onSaved'>;
  /** A survey that the close button opens, instead of asking whether the learner really wants to leave. */
  survey?: SituationSurvey;
  /** Whether the phone's Back button does nothing. */
  isBackBlocked?: boolean;
  onClose?: () => void;
  /** Called when the learner stops before the end. */
  onStop: () => void;
  /** Called when the learner goes on from a finished talk. */
  onFinish: () => void;
  finish?: Pick<ComponentProps<typeof FooterFinishTask>, 'continueData' | 'isShowFinish'>;
  /** The player of the tutor's voice. */
  voice: ReactNode;
}

/** A talk with the tutor, and the windows that can open above it. */
export function Talk({
  chat,
  topicId,
  bubbles,
  survey,
  isBackBlocked = false,
  onClose,
  onStop,
  onFinish,
  finish,
  voice,
  ...body
}: TalkProps) {
  const question = useRef<ModalFinishHandle>(null);
  const surveySheet = useRef<ModalServeyHandle>(null);
  const improvement = useRef<PopupImproveSentencesHandle>(null);

  const askToStop = () => question.current?.handleUpdateVisible(true);
  useBackPress(() => {
    if (!isBackBlocked) askToStop();
  });

  function close() {
    onClose?.();
    if (survey?.survey_type) surveySheet.current?.collapse();
    else askToStop();
  }

  return (
    <>
      <VoiceChatBody
        {...body}
        chat={chat}
        onClose={close}
        onPass={onStop}
        renderRow={(row) => (
          <ChatItem
            {...bubbles}
            key={row.idNow}
            data={row}
            disableHint={chat.isBusy || chat.isRecording}
            improveRef={improvement}
            handleImprove={() => trackTalk('cai_thien_cau', topicId)}
            onPressSound={chat.replay}
            onSaved={chat.noteSaved}
          />
        )}
        renderFooter={(entrance) => (
          <FooterFinishTask {...finish} timingAnimation={entrance} onFinish={onFinish} />
        )}
      />
      {voice}
      <PopupImproveSentences
        ref={improvement}
        dataChat={chat.rows}
        conversation_id={{ current: chat.conversationId }}
      />
      <ModalFinish ref={question} handleFinish={onStop} />
      {!!survey?.survey_type && (
        <ModalServey
          ref={surveySheet}
          screenName={survey.screen}
          feature={survey.survey_type}
          handleCloseModal={onStop}
        />
      )}
    </>
  );
}
