import { useEffect, useEffectEvent, useRef } from 'react';

import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { REPORT_FEATURE } from '#/constants/tracking';
import { closeTalkOfPlan, goOnWithPlan } from '#/features/course/learning-plans/hand-over';
import { isOfPlan } from '#/features/course/learning-plans/of-plan';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';
import { ChatVoice } from '#/features/talks/voice-chat/ChatVoice';
import { RecordRow } from '#/features/talks/voice-chat/RecordRow';
import type { VoiceChatSettings } from '#/features/talks/voice-chat/types';
import { useLeaving } from '#/features/talks/voice-chat/use-leaving';
import { useVoiceChat } from '#/features/talks/voice-chat/use-voice-chat';
import {
  MicComponent2,
  type MicComponent2Handle,
} from '#/features/talks/voice-chat/voice/MicComponent2';
import { trackingScreen } from '#/services/tracking';

import type { AITalkingParagraphParams } from '../situations';
import { openTutorHome } from '../ways/homes';
import {
  requestDetailTopicExtendFreeTalk,
  sendChatAudio,
  sendChatFreeTalk,
  sendChatSuggest,
} from './requests';
import { Talk } from './Talk';
import { pressHint, trackEnding } from './tracking';

const SETTINGS: VoiceChatSettings = {
  freesMicAt: 'lastMessage',
  finishesAfter: 0,
  nextHint: 'besideAnswer',
  refusedAnswer: 'leave',
};

/**
 * A second talk, which continues a talk on a topic. It has no result. It ends on the tutor's home, or
 * continues the plan that it belongs to.
 */
function AiTalkingParagraph(params: Partial<AITalkingParagraphParams>) {
  const { id, data: topic = {} } = params;
  const { extend_paragraph_topic_id } = topic;
  const microphone = useRef<MicComponent2Handle>(null);
  const { leave, giveUp, refuse } = useLeaving();
  const chat = useVoiceChat({
    settings: SETTINGS,
    requests: {
      open: (payload) =>
        requestDetailTopicExtendFreeTalk({ ...payload, data: { id, extend_paragraph_topic_id } }),
      upload: sendChatAudio,
      answer: sendChatFreeTalk,
      hint: sendChatSuggest,
    },
    phrases: topic.bot_error_response,
    // Sent with every turn. For this talk, it is the id of the previous conversation, not of a topic.
    topicId: id,
    isHintedAtOnce: !!topic.config?.is_enable_suggest,
    onOpeningFailed: giveUp,
    onRefused: refuse,
  });
  const open = useEffectEvent(chat.open);
  useEffect(() => open(), []);
  // In analytics, this talk has the name of a speaking test.
  useEffect(() => trackingScreen(SCREEN_TRACKING.TEST_SPEAKING), []);

  const isWaiting = chat.isReplyReceived === false;
  useEffect(() => microphone.current?.handleUpdateToastWaiting(isWaiting), [isWaiting]);

  const handleFinish = (isActive: boolean) =>
    leave(chat, () => {
      trackEnding(isActive, id);
      if (!isOfPlan(params)) return openTutorHome();
      if (params.onNext) return params.onNext();
      return isActive ? closeTalkOfPlan(params) : goOnWithPlan(params);
    });

  return (
    <Talk
      chat={chat}
      topicId={id}
      picture={topic.background_image}
      veil={0.5}
      ambience={topic.background_audio}
      bubbles={{
        imageUser: topic.character?.avatar,
        checkGrammar: topic.config?.is_enable_check_grammar,
      }}
      survey={topic.gpt_survey}
      isBackBlocked
      report={{ feature: REPORT_FEATURE.quibo_gpt, screenName: 'HOI_THOAI' }}
      onStop={() => handleFinish(true)}
      onFinish={() => handleFinish(false)}
      voice={<ChatVoice chat={chat} />}
    >
      <RecordRow chat={chat} onHint={() => pressHint(chat, id)}>
        <MicComponent2
          ref={microphone}
          isDisable={chat.isBusy || chat.isFinished}
          onStatusRecordingChange={chat.setRecording}
          onRecordFinish={chat.sendTake}
        />
      </RecordRow>
    </Talk>
  );
}

export default lessonScreen(SCREEN_NAME.AI_TALKING_PARAGRAPH_SCREEN, AiTalkingParagraph);
