/*
 * Puts a sales talk together from the shared voice chat, this bot's requests and the ways out of
 * the step. On mount it opens the talk; the reply fills `opening` with the scenery and gives the
 * chat its first message. The learner's takes then go through `MicComponentSale` into the chat,
 * which supplies the rows, and `ChatVoice` is given the same chat. Closing and finishing both go
 * through `useFinish`, whose `questions` must stay rendered for its windows to open.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { LightMessage } from '#/features/talks/voice-chat/chat/LightMessage';
import { ChatVoice } from '#/features/talks/voice-chat/ChatVoice';
import { FooterFinishTask } from '#/features/talks/voice-chat/frame/FooterFinishTask';
import { RecordRow } from '#/features/talks/voice-chat/RecordRow';
import type { VoiceChatSettings } from '#/features/talks/voice-chat/types';
import { useLeaving } from '#/features/talks/voice-chat/use-leaving';
import { useVoiceChat } from '#/features/talks/voice-chat/use-voice-chat';
import { VoiceChatBody } from '#/features/talks/voice-chat/VoiceChatBody';
import { useBlockBack } from '#/hooks/back-press';

import { botRequests } from './bot-requests';
import type { SaleConversationData } from './content';
import { MicComponentSale } from './MicComponentSale';
import type { SaleOpening } from './requests';
import { useFinish, type SalesLesson } from './use-finish';

/**
 * Kept outside the component, so the chat gets the same settings object at each render.
 */
const SETTINGS: VoiceChatSettings = {
  freesMicAt: 'lastMessage',
  finishesAfter: 'voice',
  refusedAnswer: 'leave',
  forgivesErrors: true,
};

/**
 * These texts reach the learner in different ways: `NOT_HEARD` is handed to the chat, `NOT_SENT`
 * is shown as an error toast, and `NO_ANSWER` is one of the chat's phrases.
 */
const NOT_HEARD = 'Bạn nói nhanh quá, thử lại nhé!';
const NOT_SENT = 'Hệ thống quá tải, bạn thử lại sau nha.';
const NO_ANSWER = 'Thôi rồi có lỗi gì rồi, bạn thông cảm nói lại giúp mình nha 🥲';

/** If the bot's voice hasn't started after this many milliseconds, the talk continues without it. */
const START_LIMIT = 1500;

type Props = SalesLesson & { data: SaleConversationData };

/** A talk in which the learner buys something. It ends when the bot says goodbye. */
export function SaleConversationTab({ data, ...lesson }: Props) {
  // The survey is opt-in: if the content leaves the flag out, no survey is due.
  const { bot_id, is_show_survey = false } = data;
  // Starts empty and is filled by `botRequests` when the opening reply carries data. Until then
  // there is no picture, ambience or avatar.
  const [opening, setOpening] = useState<SaleOpening>({});
  const { giveUp, refuse } = useLeaving();
  const { handleClose, handleFinish, questions } = useFinish(is_show_survey, lesson);
  const chat = useVoiceChat({
    settings: SETTINGS,
    requests: botRequests(bot_id, setOpening),
    phrases: [{ type: 'GPT', text: [NO_ANSWER] }],
    // Leaves out the app's version, which turns usually contain.
    turnFields: { bot_assistant_id: bot_id, app_v: undefined },
    notHeard: NOT_HEARD,
    onTurnLost: () => showError({ title: NOT_SENT }),
    onOpeningFailed: giveUp,
    onRefused: refuse,
  });
  useBlockBack();
  useEndStudyView('sale_conversation');

  // The effect event sees the latest `chat.open` without being a dependency. The effect can
  // therefore keep an empty list and open the talk on mount, not again whenever the chat changes.
  const open = useEffectEvent(chat.open);
  useEffect(() => open(), []);

  // The background appears together with the bot's first words.
  const isOpening = chat.isBusy && chat.isReplyReceived === null;
  // `null` marks the time before the first reply state. In a later turn the chat may be busy
  // again, but with `isReplyReceived` at `false` the scenery stays.
  const place = isOpening ? {} : opening;

  return (
    <>
      <VoiceChatBody
        chat={chat}
        picture={place.background_image}
        veil={0.5}
        ambience={place.background_audio}
        isAmbienceShy
        isShowMute={false}
        isLoading={isOpening}
        onClose={handleClose}
        onPass={handleFinish}
        renderRow={(row) => (
          <LightMessage
            key={row.idNow}
            data={row}
            imageUser={place.avatar}
            isLocked={chat.isBusy || chat.isRecording}
            onPressSound={chat.replay}
          />
        )}
        renderFooter={(entrance) => (
          <FooterFinishTask
            title="Nhớ để ý điện thoại nha"
            way="Đồng ý"
            timingAnimation={entrance}
            onFinish={handleFinish}
          />
        )}
      >
        <RecordRow chat={chat}>
          <MicComponentSale chat={chat} />
        </RecordRow>
      </VoiceChatBody>
      <ChatVoice chat={chat} startLimit={START_LIMIT} />
      {questions}
    </>
  );
}
