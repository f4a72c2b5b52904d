import { useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { ScreenContent } from '#/components/ScreenContent';
import {
  ModalPickTime,
  type ModalPickTimeHandle,
} from '#/features/account/notifications/components/ModalPickTime';
import { GlobalReport, type GlobalReportHandle } from '#/features/feedback/feedback/GlobalReport';
import { useReportPicture } from '#/features/lessons/lessons/report-picture';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import type { RouteParams } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';

import { AnswerPanel } from './components/AnswerPanel';
import { ChatGuideHeader } from './components/ChatGuideHeader';
import { ChatGuideMessages } from './components/ChatGuideMessages';
import { useChatGuide } from './use-chat-guide';

/** A written talk with a bot, which the server leads turn by turn. */
export default function ChatGuideScreen() {
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'CHAT_GUIDE_SCREEN'>>>();
  const conversationType = params?.conversationType || 'ONBOARDING_DROP';
  const { chat, handleReload, handleSubmitPickTime, ...answers } = useChatGuide(
    conversationType,
    params?.dropPosition,
  );
  const { conversation, phase, actions } = chat;

  const picker = useRef<ModalPickTimeHandle>(null);
  const isTimeAsked = phase === 'learnersTurn' && actions[0]?.type === 'SCHEDULE';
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

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  chat: { flex: 1 },
  clear: { backgroundColor: CommonColors.transparent },
});
