import { useEffect, useEffectEvent } from 'react';

import { SCREEN_NAME } from '#/constants/route-names';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';
import { ChatVoice } from '#/features/talks/voice-chat/ChatVoice';
import { RecordRow } from '#/features/talks/voice-chat/RecordRow';
import type { VoiceChatSettings } from '#/features/talks/voice-chat/types';
import { useLeaving } from '#/features/talks/voice-chat/use-leaving';
import { useVoiceChat } from '#/features/talks/voice-chat/use-voice-chat';
import { MicToast } from '#/media/record-buttons/mic-set';
import { replace } from '#/services/navigation';

import type { AITalkingUserParams } from '../situations';
import { sendChatAudioUser, sendChatUserFreeTalk, sendUserChatSuggest } from './requests';
import { Talk } from './Talk';
import { pressHint, trackEnding } from './tracking';

const SETTINGS: VoiceChatSettings = {
  freesMicAt: 'lastMessage',
  finishesAfter: 0,
  nextHint: 'afterAnswer',
  refusedAnswer: 'leave',
};

/**
 * A talk in a situation that the learner or other learners have made up. The screen before has already
 * opened the conversation.
 */
function AITalkingUser(params: Partial<AITalkingUserParams>) {
  const { topic_id, is_default_topic, isFromLearnfeed, lessonData } = params;
  const { leave, goBack, refuse } = useLeaving();
  const chat = useVoiceChat({
    settings: SETTINGS,
    requests: {
      upload: sendChatAudioUser,
      answer: sendChatUserFreeTalk,
      hint: sendUserChatSuggest,
    },
    opening: params,
    card: params,
    phrases: params.bot_error_response,
    topicId: topic_id ?? null,
    isHintedAtOnce: true,
    onOpeningFailed: goBack,
    onRefused: refuse,
  });
  const open = useEffectEvent(chat.open);
  useEffect(() => open(), []);

  const handleFinish = (is_active_ending: boolean) =>
    leave(chat, () => {
      trackEnding(is_active_ending, topic_id);
      if (!chat.conversationId) return goBack();
      return replace(SCREEN_NAME.RESULT_SCREEN, {
        conversation_id: chat.conversationId,
        id: topic_id,
        isFromLearnfeed,
        is_active_ending,
        lessonData,
        is_default_topic,
        fromCreateSituation: true,
      });
    });

  return (
    <Talk
      chat={chat}
      topicId={topic_id}
      picture={params.background}
      veil={0.5}
      ambience={params.background_audio}
      isShowMute={false}
      bubbles={{
        imageUser: params.avatar,
        checkGrammar: true,
        fromCreateSituation: true,
        topicId: topic_id,
        isDefaultTopic: is_default_topic,
      }}
      report={{ feature: 'quibo_ca_nhan_hoa', screenName: 'NHAP_VAI_TINH_HUONG' }}
      onStop={() => handleFinish(true)}
      onFinish={() => handleFinish(false)}
      finish={{ isShowFinish: true, continueData: params.extend_paragraph_topic_id }}
      voice={<ChatVoice chat={chat} />}
    >
      <RecordRow chat={chat} onHint={() => pressHint(chat, topic_id)}>
        <MicToast
          isFullWidth
          isDisabled={chat.isBusy || chat.isFinished}
          onStatusRecordingChange={chat.setRecording}
          onRecordingComplete={chat.sendTake}
          onRecordingSuccess={chat.isReplyReceived}
        />
      </RecordRow>
    </Talk>
  );
}

export default lessonScreen(SCREEN_NAME.AI_TALKING_USER_SCREEN, AITalkingUser);
