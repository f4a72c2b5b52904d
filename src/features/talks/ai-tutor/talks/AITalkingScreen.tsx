import { useEffect, useEffectEvent, useRef } from 'react';

import { Loading } from '#/components/loaders/Loading';
import { SCREEN_NAME } from '#/constants/route-names';
import { REPORT_FEATURE } from '#/constants/tracking';
import { useGoRetentionFlow } from '#/features/course/retention/hand-over';
import { planOf } from '#/features/course/learning-plans/of-plan';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';
import { latestOf } from '#/features/talks/voice-chat/chat-bubble';
import type { ChatItemHandle } from '#/features/talks/voice-chat/chat/ChatItem';
import type { VoiceChatSettings } from '#/features/talks/voice-chat/types';
import { IDEA_SCREEN } from '#/features/talks/voice-chat/typing/idea-screen';
import { useLeaving } from '#/features/talks/voice-chat/use-leaving';
import { useVoiceChat } from '#/features/talks/voice-chat/use-voice-chat';
import { replace } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';

import type { AITalkingParams } from '../situations';
import { noteAction } from '../ways/note-action';
import {
  requestDetailTopicFreeTalk,
  sendChatAudio,
  sendChatFreeTalk,
  sendChatSuggest,
} from './requests';
import { Talk } from './Talk';
import { TopicControls } from './TopicControls';
import { TopicVoice } from './TopicVoice';
import { useFirstQuestion } from './use-first-question';
import { handleFinish, handleGoScore } from './ways-out';

const SETTINGS: VoiceChatSettings = {
  freesMicAt: 'firstMessage',
  finishesAfter: 500,
  nextHint: 'afterAnyReply',
  refusedAnswer: 'row',
};

/** A talk with the tutor on a topic. It begins with a card that describes the situation. */
function AITalking(params: Partial<AITalkingParams>) {
  const { id, data: topic = {}, isFromLearnfeed } = params;
  const card = useRef<ChatItemHandle>(null);
  const firstQuestion = useFirstQuestion();
  const { leave, giveUp, refuse } = useLeaving();
  const { goToRetentionFlow, isFindingFlow } = useGoRetentionFlow();

  const chat = useVoiceChat({
    settings: SETTINGS,
    requests: {
      open: (payload) => requestDetailTopicFreeTalk({ ...payload, data: { id } }),
      upload: sendChatAudio,
      answer: sendChatFreeTalk,
      hint: sendChatSuggest,
    },
    card: topic,
    phrases: topic.bot_error_response,
    topicId: id,
    isHintedAtOnce: !!topic.config?.is_enable_suggest,
    onOpeningFailed() {
      firstQuestion.fail();
      giveUp();
    },
    onRefused: refuse,
  });
  useEffect(() => {
    if (!chat.isBusy) firstQuestion.show();
  }, [chat.isBusy, firstQuestion]);

  const noteIdeas = useEffectEvent(() => {
    if (isFromLearnfeed) trackingScreen(IDEA_SCREEN);
  });
  useEffect(() => noteIdeas(), [chat.isFooterIn]);

  function begin() {
    if (topic.show_instruction_tooltip) card.current?.handleUpdateVisibleToolTip(true);
    else chat.open();
  }

  const ended = (isActive: boolean) => ({
    params,
    conversationId: chat.conversationId,
    isActive,
  });

  const goOn = () =>
    leave(chat, () => {
      if (isFromLearnfeed) trackPress(IDEA_SCREEN, 'xem_ket_qua');
      // The learner's own plan shows no result. If failed takes have cut its talk short, the server counts it
      // only when the result is requested, as after a stop.
      const isCutShort = !!params.fromLearningChoice && !chat.isFinished;
      if (isCutShort || !topic.extend_paragraph_topic_id) {
        return handleGoScore(ended(isCutShort), goToRetentionFlow);
      }
      const { lessonData, isOnboardFlow, onNext } = params;
      return replace(SCREEN_NAME.AI_TALKING_PARAGRAPH_SCREEN, {
        id: chat.conversationId,
        data: topic,
        isFromLearnfeed,
        lessonData,
        isOnboardFlow,
        onNext,
        ...planOf(params),
      });
    });

  return (
    <>
      <Talk
        chat={chat}
        topicId={id}
        picture={topic.background_image}
        veil={0.8}
        ambience={topic.background_audio}
        bubbles={{
          ref: card,
          imageUser: topic.character?.avatar,
          checkGrammar: topic.config?.is_enable_check_grammar,
          handleCloseToolTipItem: chat.open,
        }}
        survey={topic.gpt_survey}
        report={{
          feature: REPORT_FEATURE.quibo_gpt,
          screenName: 'HOI_THOAI',
          customAddonText: { data: latestOf(chat.rows) },
        }}
        onClose={() => noteAction('click_on_close_button', 'thoat_giua_bai')}
        onStop={() => leave(chat, () => handleFinish(ended(true), goToRetentionFlow))}
        onFinish={goOn}
        finish={{ continueData: topic.extend_paragraph_topic_id }}
        voice={<TopicVoice chat={chat} />}
      >
        <TopicControls chat={chat} params={params} onIntroduced={begin} />
      </Talk>
      {isFindingFlow && <Loading />}
    </>
  );
}

export default lessonScreen(SCREEN_NAME.AI_TALKING_SCREEN, AITalking);
