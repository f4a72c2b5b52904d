/*
 * Runs a review talk on top of the shared voice chat. `useVoiceChat` holds the messages and the
 * state of the talk, and `reviewRequests` tells it which requests to use and passes the opened
 * conversation back to this screen. The body, the controls and the voice all work on that one
 * `chat` object. The talk ends either through the footer or through the question whether to stop,
 * and both go through `end`, which hands what is known about the review to `leaveReview`.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';
import { REPORT_FEATURE } from '#/constants/tracking';
import { useGoRetentionFlow } from '#/features/course/retention/hand-over';
import { trackTalk } from '#/features/talks/ai-tutor/talks/tracking';
import { latestOf, latestTurn } from '#/features/talks/voice-chat/chat-bubble';
import { ChatVoice } from '#/features/talks/voice-chat/ChatVoice';
import { FooterFinishTask } from '#/features/talks/voice-chat/frame/FooterFinishTask';
import { ModalFinish, type ModalFinishHandle } from '#/features/talks/voice-chat/frame/ModalFinish';
import {
  PopupImproveSentences,
  type PopupImproveSentencesHandle,
} from '#/features/talks/voice-chat/improve/PopupImproveSentences';
import type { VoiceChatSettings } from '#/features/talks/voice-chat/types';
import { useLeaving } from '#/features/talks/voice-chat/use-leaving';
import { useVoiceChat } from '#/features/talks/voice-chat/use-voice-chat';
import { VoiceChatBody } from '#/features/talks/voice-chat/VoiceChatBody';
import { useBackPress } from '#/hooks/back-press';
import { trackingScreen } from '#/services/tracking';
import { ratioW } from '#/theme/scale';

import type { PracticeConversation } from '../requests';
import type { PracticeGptParams } from '../route-params';
import { reviewRequests } from './review-requests';
import { ReviewControls } from './ReviewControls';
import { ReviewMessage } from './ReviewMessage';
import { leaveReview } from './ways-out';

/**
 * Kept outside the component, so the chat gets the same object on every render.
 */
const SETTINGS: VoiceChatSettings = {
  freesMicAt: 'lastMessage',
  finishesAfter: 0,
  nextHint: 'afterAnyReply',
  refusedAnswer: 'leave',
};

const SILENCE = 'Bạn nói nhanh quá, thử lại nhé!';

/** A short talk with the tutor that reviews a topic. */
function PracticeGptTab({ data: origin = {} }: { data?: PracticeGptParams }) {
  // Both parts are optional: the screen can open without `data`, and then `topic_id` is undefined.
  const { topic_id, dataPractice } = origin;
  // Filled when the opening request succeeds. Until then it has no `conversation_id`, and `wayOf`
  // reads that as a talk that never opened and leads back.
  const [conversation, setConversation] = useState<PracticeConversation>({});
  const stopQuestion = useRef<ModalFinishHandle>(null);
  // One popup serves all messages: each gets this ref, and the popup itself is mounted once, below
  // the chat.
  const improvement = useRef<PopupImproveSentencesHandle>(null);
  const { leave, giveUp, refuse } = useLeaving();
  // The hook's version of `goToRetentionFlow` is passed on when leaving, in place of the default
  // in `leaveReview`. `isFindingFlow` puts a loader over the talk.
  const { goToRetentionFlow, isFindingFlow } = useGoRetentionFlow();

  const chat = useVoiceChat({
    settings: SETTINGS,
    requests: reviewRequests(topic_id, setConversation),
    phrases: dataPractice?.bot_error_response,
    turnFields: {},
    silence: SILENCE,
    isHintedAtOnce: true,
    onOpeningFailed: giveUp,
    onRefused: refuse,
  });
  const { rows, conversationId, isBusy, isRecording, isFinished, isFooterIn } = chat;

  // `chat.open` can differ from render to render. As an effect event it can be called from an
  // effect that doesn't depend on it, so the talk opens on mount and not again whenever `chat`
  // changes.
  const open = useEffectEvent(chat.open);
  useEffect(() => open(), []);

  // The talk can be finished before its footer has come in. Joining both flags makes the effect
  // report completion when the second one turns true, and not once for each.
  const isComplete = isFinished && isFooterIn;
  useEffect(() => {
    if (isComplete) trackingScreen('com_review_complete_lesson');
  }, [isComplete]);

  // The close button and the back press of the device both end up here, so neither leaves the talk
  // without asking. If the question isn't mounted, nothing happens.
  const askToStop = () => stopQuestion.current?.handleUpdateVisible(true);
  useBackPress(askToStop);

  // `isActive` tells the two endings apart: true from the stop question, false from the footer.
  // For a learner who has answered and is in no special flow, `wayOf` turns true into "summary"
  // and false into "points".
  const end = (isActive: boolean) =>
    leave(chat, () => {
      // Found by looking for a latest turn in the messages. It matters for a talk that ran to its
      // end outside the special flows: without an answer there are no points to show, and the
      // learner goes back.
      const hasAnswered = !!latestTurn(rows);
      leaveReview({ origin, conversation, isActive, hasAnswered }, goToRetentionFlow);
    });

  // For the background and the tutor's picture, the route's values come first and the opened
  // conversation fills the gaps. A talk started from a summary already has them from the previous
  // conversation, so they can show before the opening reply.
  return (
    <>
      <VoiceChatBody
        chat={chat}
        picture={origin.background || conversation.background}
        veil={0.5}
        isShowMute={false}
        report={{
          feature: REPORT_FEATURE.quibo_gpt,
          screenName: 'ON_TAP',
          customAddonText: { data: latestOf(rows) },
        }}
        onClose={askToStop}
        renderRow={(row) => (
          <ReviewMessage
            key={row.idNow}
            data={row}
            avatar={origin.avatar || conversation.avatar}
            // Only the tutor's messages can be replayed, so only they have to be locked.
            isLocked={!row.isUser && (isBusy || isRecording)}
            onPressSound={chat.replay}
            improveRef={improvement}
            onImprove={() => trackTalk('cai_thien_cau')}
          />
        )}
        rowsStyle={styles.rows}
        renderFooter={(entrance) => (
          <FooterFinishTask
            title="Hoàn thành ôn tập"
            way="Kết thúc"
            isWayMain
            timingAnimation={entrance}
            onFinish={() => end(false)}
          />
        )}
      >
        <ReviewControls chat={chat} />
      </VoiceChatBody>
      <ChatVoice chat={chat} />
      <PopupImproveSentences
        ref={improvement}
        dataChat={rows}
        conversation_id={{ current: conversationId }}
      />
      <ModalFinish
        ref={stopQuestion}
        text="Bạn sẽ không thể tiếp tục ôn tập nếu thoát ra ngoài"
        handleFinish={() => end(true)}
      />
      {isFindingFlow && <Loading />}
    </>
  );
}

const styles = StyleSheet.create({
  // Messages begin at the top, below the header, instead of at the bottom.
  rows: { justifyContent: 'flex-start', paddingHorizontal: ratioW(8) },
});

export default screen(SCREEN_NAME.PRACTICE_GPT_TAB, PracticeGptTab);
