import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { screen } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { useTurn } from '#/components/windows/turns';
import { SCREEN_NAME } from '#/constants/route-names';
import {
  ModalPickTime,
  type ModalPickTimeHandle,
} from '#/features/account/notifications/components/ModalPickTime';
import {
  GlobalReport,
  type GlobalReportHandle,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { CommonColors } from '#/theme/colors';

import { AnswerPanel } from './components/AnswerPanel';
import { ChatGuideHeader } from './components/ChatGuideHeader';
import { ChatGuideMessages } from './components/ChatGuideMessages';
import type { ConversationType } from './messages';
import { useChatGuide } from './use-chat-guide';

interface Props {
  conversationType?: ConversationType;
  dropPosition?: unknown;
}

/** A chat with a bot. The server decides what the bot writes and how the learner can answer. */
function ChatGuideScreen({ conversationType = 'ONBOARDING_DROP', dropPosition }: Props) {
  const { chat, handleReload, handleSubmitPickTime, ...answers } = useChatGuide(
    conversationType,
    dropPosition,
  );
  const { conversation, phase, actions } = chat;

  const picker = useRef<ModalPickTimeHandle>(null);
  // The time picker opens without a press, so it waits until no other window is open.
  const isTimeAsked = useTurn(phase === 'learnersTurn' && actions[0]?.type === 'SCHEDULE');
  useEffect(() => {
    if (isTimeAsked) picker.current?.handlehSow(actions);
    else picker.current?.handleHide();
  }, [isTimeAsked, actions]);

  const report = useRef<GlobalReportHandle>(null);
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(report);

  return (
    <>
      <View ref={view} collapsable={false} style={styles.screen}>
        <ChatGuideHeader
          uri={conversation?.bot_avatar}
          name={conversation?.bot_name}
          status={conversation?.bot_mood}
          handleReport={handleReport}
        />
        <ScreenContent
          isFailed={!conversation && phase !== 'waiting'}
          hasWayOut={false}
          onReload={handleReload}
        >
          <KeyboardRoom style={styles.chat}>
            <ChatGuideMessages chat={chat} />
            <AnswerPanel chat={chat} {...answers} />
          </KeyboardRoom>
        </ScreenContent>
      </View>
      <ModalPickTime ref={picker} handleSubmitPickTime={handleSubmitPickTime} />
      {isCapturing && <Loading color={CommonColors.jade_green} style={styles.clear} />}
      <GlobalReport
        ref={report}
        step={0}
        screenName={conversationType}
        feature="communicate_chat_bot"
        imageUri={imageUri}
      />
    </>
  );
}

export default screen(SCREEN_NAME.CHAT_GUIDE_SCREEN, ChatGuideScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  chat: { flex: 1 },
  clear: { backgroundColor: CommonColors.transparent },
});
