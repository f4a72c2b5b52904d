/*
 * Runs the spoken test as a voice chat. The requests write the current question and any ended part
 * into this screen's state; the question then travels with the learner's next turn, and the part
 * decides which footer appears. The microphone and the thinking clock are both governed by one
 * lock. Finishing the test opens the result, while stopping it goes back without one.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';
import { REPORT_FEATURE } from '#/constants/tracking';
import { trackEnding } from '#/features/talks/ai-tutor/talks/tracking';
import { latestOf } from '#/features/talks/voice-chat/chat-bubble';
import { LightMessage } from '#/features/talks/voice-chat/chat/LightMessage';
import { ChatVoice } from '#/features/talks/voice-chat/ChatVoice';
import { wrapHeight } from '#/features/talks/voice-chat/frame/FooterFinishTask';
import { ModalFinish, type ModalFinishHandle } from '#/features/talks/voice-chat/frame/ModalFinish';
import { RecordRow } from '#/features/talks/voice-chat/RecordRow';
import type { VoiceChatSettings } from '#/features/talks/voice-chat/types';
import { useLeaving } from '#/features/talks/voice-chat/use-leaving';
import { NOT_HEARD, useVoiceChat } from '#/features/talks/voice-chat/use-voice-chat';
import { VoiceChatBody } from '#/features/talks/voice-chat/VoiceChatBody';
import { useBlockBack } from '#/hooks/back-press';
import { MicToast } from '#/media/record-buttons/mic-set';
import { replace } from '#/services/navigation';
import { ratioW } from '#/theme/scale';

import type { AiTestParams } from '../route-params';
import { examinerRequests, type Examination } from './examiner-requests';
import {
  FooterError,
  FooterFinish,
  FooterFinishAPartOfTask,
  wrapHeightError,
} from './AiTestFooters';
import { useReflection } from './use-reflection';

const SETTINGS: VoiceChatSettings = {
  freesMicAt: 'lastMessage',
  finishesAfter: 'voice',
  refusedAnswer: 'leave',
  forgivesErrors: true,
};

const NOT_SENT = 'Xin lỗi bạn, hệ thống bị lỗi, bạn thử lại giúp mình nha 🙁.';
const NO_ANSWER = 'Thôi rồi có lỗi gì rồi, bạn thông cảm nói lại giúp mình nha 🥲';

/** The spoken test: a talk with an examiner, who asks questions but gives no help. */
function AiTest({ test_id, imgBackground, character }: AiTestParams) {
  // Each message from the examiner replaces the whole object, so the summary of an ended part
  // disappears when the next message arrives without one. Both fields are undefined until the test
  // has opened.
  const [{ question, part }, setExamination] = useState<Examination>({});
  const [reflectionTime, setReflectionTime] = useState(0);
  const stopQuestion = useRef<ModalFinishHandle>(null);
  const { leave, goBack, giveUp, refuse } = useLeaving();

  // The turn fields are rebuilt at each render, so they hold the latest question and the latest
  // measured thinking time. That time is set when the learner presses the microphone, before the
  // take is complete.
  const chat = useVoiceChat({
    settings: SETTINGS,
    requests: examinerRequests(test_id, setExamination),
    phrases: [{ type: 'GPT', text: [NO_ANSWER] }],
    turnFields: {
      level_test_id: test_id,
      question_message_id: question,
      reflection_time: reflectionTime,
    },
    notHeard: NOT_HEARD,
    notSent: NOT_SENT,
    onOpeningFailed: giveUp,
    onRefused: refuse,
  });
  // The learner may speak only when the chat is idle, unfinished and has no voice audio set. The
  // same value disables the microphone and, negated, starts the thinking clock, so the time spent
  // on the examiner's voice isn't counted.
  const isLocked = chat.isBusy || chat.isFinished || !!chat.voice.audio;
  const endReflection = useReflection(!isLocked, setReflectionTime);
  useBlockBack();

  // The effect has no dependencies, so it opens the talk on mount and not again at later renders.
  // The effect event lets it call `chat.open` without listing it as a dependency.
  const open = useEffectEvent(chat.open);
  useEffect(() => open(), []);

  // Shared by the error footer and the question shown on closing. Neither leads to a result.
  const stop = () => leave(chat, goBack);
  const handleFinish = () =>
    leave(chat, () => {
      trackEnding(false, test_id);
      replace(SCREEN_NAME.EXAM_RESULT_SCREEN, {
        conversation_id: chat.conversationId,
        level_test_id: test_id,
      });
    });

  // When a part couldn't be scored, the answer request returns without calling its success
  // callback, so the chat isn't told of the reply. This flag therefore brings the footer in by
  // itself and also selects the taller footer height.
  const hasError = !!part?.is_part_has_error;
  // The order of the checks matters: an error comes first, whatever else the summary says, and a
  // missing summary counts as not passed. For example, after passing part 1 of an unfinished test,
  // the footer offers part 2 and its button calls `chat.beginPart`. Once the chat is finished, the
  // same footer leads to the result.
  function renderFooter(timingAnimation: SharedValue<number>) {
    if (hasError) return <FooterError timingAnimation={timingAnimation} onFinish={stop} />;
    if (!part?.is_pass_level_part_test)
      return <FooterFinish timingAnimation={timingAnimation} onFinish={handleFinish} />;
    return (
      <FooterFinishAPartOfTask
        timingAnimation={timingAnimation}
        order={part.current_part_test_order}
        isFinish={chat.isFinished}
        onFinish={chat.isFinished ? handleFinish : chat.beginPart}
      />
    );
  }

  return (
    <>
      <VoiceChatBody
        chat={{ ...chat, isFooterIn: chat.isFooterIn || hasError }}
        picture={imgBackground}
        veil={0.5}
        isShowMute={false}
        report={{
          feature: REPORT_FEATURE.level_test,
          screenName: 'HOI_THOAI',
          customAddonText: { data: latestOf(chat.rows) },
        }}
        onClose={() => stopQuestion.current?.handleUpdateVisible(true)}
        renderRow={(row) => (
          <LightMessage key={row.idNow} data={row} imageUser={character?.avatar} />
        )}
        rowsStyle={styles.rows}
        renderFooter={renderFooter}
        footerHeight={hasError ? wrapHeightError : wrapHeight}
      >
        <RecordRow chat={chat}>
          <MicToast
            isFullWidth
            isDisabled={isLocked}
            onPressCustomMic={endReflection}
            onStatusRecordingChange={chat.setRecording}
            onRecordingComplete={chat.sendTake}
            onRecordingSuccess={chat.isReplyReceived}
          />
        </RecordRow>
      </VoiceChatBody>
      <ChatVoice chat={chat} />
      <ModalFinish
        ref={stopQuestion}
        title="Đợi đã! Bạn chưa làm xong bài"
        text="Kết quả của bài kiểm tra này sẽ không được ghi nhận"
        handleFinish={stop}
      />
    </>
  );
}

const styles = StyleSheet.create({
  // The messages start at the top, below the header, instead of at the bottom.
  rows: { justifyContent: 'flex-start', paddingHorizontal: ratioW(8) },
});

export default screen(SCREEN_NAME.AI_TEST_SCREEN, AiTest, ['test_id']);
