import { Image } from 'expo-image';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

import { ChatList, type ChatListHandle } from '#/components/chat/ChatList';
import { Gradient } from '#/components/graphics/Gradient';
import { Loading } from '#/components/loaders/Loading';
import {
  GlobalReport,
  type GlobalReportHandle,
  type GlobalReportProps,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Ambience } from './Ambience';
import type { ChatBubble } from './chat-bubble';
import { AI_HEADER_HEIGHT, AIChatHeader } from './frame/AIChatHeader';
import { wrapHeight } from './frame/FooterFinishTask';
import { RECORD_ROW_HEIGHT } from './RecordRow';
import type { VoiceChat } from './types';

/** Milliseconds in which the footer comes in, or goes. */
const FOOTER_ENTRANCE = 1000;

interface Props {
  chat: VoiceChat;
  /** Fills the screen behind the chat. */
  picture?: string;
  /** How much of the picture is darkened away, from 0 to 1. */
  veil: number;
  /** Sounds in the background, which the learner can mute unless `isShowMute` is false. */
  ambience?: string;
  isShowMute?: boolean;
  /** They are silent while somebody speaks, and not only during a take. */
  isAmbienceShy?: boolean;
  /** A spinner stands in place of the chat. The way out stays open. */
  isLoading?: boolean;
  /** Whom a problem is reported to, and what goes along. Without it none can be reported. */
  report?: Pick<GlobalReportProps, 'feature' | 'screenName' | 'customAddonText'>;
  /** The learner wants to leave. */
  onClose: () => void;
  renderRow: (row: ChatBubble) => ReactNode;
  rowsStyle?: StyleProp<ViewStyle>;
  /** Comes in over the record button as the value runs from 0 to 1. */
  renderFooter: (entrance: SharedValue<number>) => ReactNode;
  footerHeight?: number;
  /** Where the learner speaks or types. */
  children: ReactNode;
}

/** What every chat by voice looks like, whatever its requests, its bubbles and its ways out. */
export function VoiceChatBody({
  chat,
  picture,
  veil,
  ambience,
  isShowMute = true,
  isAmbienceShy = false,
  isLoading = false,
  report,
  onClose,
  renderRow,
  rowsStyle,
  renderFooter,
  footerHeight = wrapHeight,
  children,
}: Props) {
  const { rows, isFooterIn } = chat;
  const [isMuted, setMuted] = useState(false);
  const sheet = useRef<GlobalReportHandle>(null);
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(sheet);
  const outOfSight = useOutOfSight(isFooterIn);
  const isSpokenOver = isAmbienceShy && !!chat.voice.audio;

  const list = useRef<ChatListHandle>(null);
  useEffect(() => list.current?.scrollToEnd(), [rows]);

  const entrance = useSharedValue(0);
  useEffect(() => {
    entrance.set(withTiming(isFooterIn ? 1 : 0, { duration: FOOTER_ENTRANCE }));
  }, [isFooterIn, entrance]);
  const fading = useAnimatedStyle(() => ({ opacity: 1 - entrance.get() }));
  const lifting = useAnimatedStyle(() => ({
    height: entrance.get() * (footerHeight - RECORD_ROW_HEIGHT),
  }));

  return (
    <>
      <View ref={view} collapsable={false} style={styles.screen}>
        {!!picture && (
          <Image source={picture} alt="" contentFit="cover" style={StyleSheet.absoluteFill} />
        )}
        <View style={[StyleSheet.absoluteFill, styles.veil, { opacity: veil }]} />
        <Gradient
          angle={180}
          colors={[CommonColors.transparent, CommonColors.black]}
          style={styles.ground}
        />
        <AIChatHeader
          onPress={onClose}
          isShowMute={isShowMute}
          isMute={isMuted}
          handleMute={() => setMuted(!isMuted)}
          handleReport={report && handleReport}
        />
        <KeyboardRoom style={styles.content}>
          <ChatList ref={list} jumps contentStyle={[styles.rows, rowsStyle]}>
            {rows.map(renderRow).reverse()}
          </ChatList>
          <Animated.View style={lifting} />
          <Animated.View style={fading}>
            <View {...outOfSight}>{children}</View>
          </Animated.View>
        </KeyboardRoom>
        {isLoading && <Loading style={styles.curtain} />}
        {renderFooter(entrance)}
      </View>
      {!!ambience && <Ambience source={ambience} isSilent={isMuted || isSpokenOver} />}
      {isCapturing && <Loading color={CommonColors.purple} style={styles.clear} />}
      {report && (
        <GlobalReport
          {...report}
          ref={sheet}
          step={0}
          dataChat={rows}
          imageUri={imageUri}
          conversationId={chat.conversationId}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // What rises from below the edge must not make a browser's page scroll.
  screen: { flex: 1, overflow: 'hidden', backgroundColor: CommonColors.black },
  content: { flex: 1 },
  veil: { backgroundColor: CommonColors.black },
  ground: { position: 'absolute', right: 0, bottom: 0, left: 0, height: '40%' },
  // A short chat stands at the bottom, near the learner's thumb.
  rows: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    gap: ratioW(16),
    paddingTop: AI_HEADER_HEIGHT + ratioW(16),
    // Room for the toast above the record button.
    paddingBottom: ratioW(36),
  },
  curtain: { backgroundColor: CommonColors.black },
  clear: { backgroundColor: CommonColors.transparent },
});
