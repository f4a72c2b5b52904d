import { useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ChatList } from '#/components/chat/ChatList';
import { Loading } from '#/components/loaders/Loading';
import { GlobalLine, type GlobalLineHandle } from '#/components/progress/GlobalLine';
import {
  GlobalReport,
  type GlobalReportHandle,
  type GlobalReportProps,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { CommonColors } from '#/theme/colors';

import { PracticeHeader } from './PracticeHeader';

interface Props {
  title: string;
  /** The number of the current question, counted from 1. */
  position: number;
  questions: number;
  handleClose: () => void;
  report: Pick<GlobalReportProps, 'screenName' | 'dataChat' | 'conversationId' | 'customAddonText'>;
  /** The messages of the chat, the oldest first. */
  rows: ReactNode;
  /** A value that changes with each new row. The chat then scrolls to that row. */
  moment: unknown;
  /** The controls with which the learner answers, below the chat. */
  footer: ReactNode;
}

/** The page of an exercise that is a chat with the tutor. */
export function ChatPage({ title, position, questions, handleClose, report, ...chat }: Props) {
  const line = useRef<GlobalLineHandle>(null);
  useEffect(() => line.current?.onNext(position), [position]);
  const sheet = useRef<GlobalReportHandle>(null);
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(sheet);

  return (
    <>
      <View ref={view} collapsable={false} style={styles.page}>
        <PracticeHeader title={title} onClose={handleClose} onReport={handleReport} />
        <GlobalLine ref={line} length={questions} />
        <KeyboardRoom style={styles.room}>
          <ChatList moment={chat.moment}>{chat.rows}</ChatList>
          {chat.footer}
        </KeyboardRoom>
      </View>
      {isCapturing && <Loading color={CommonColors.jade_green} style={styles.clear} />}
      <GlobalReport
        {...report}
        ref={sheet}
        step={0}
        imageUri={imageUri}
        feature="deliberate_practice"
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: CommonColors.white },
  room: { flex: 1 },
  clear: { backgroundColor: CommonColors.transparent },
});
