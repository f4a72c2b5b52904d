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
import { PassUnheard } from '#/features/lessons/lesson-base/PassUnheard';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { Image } from '#/platform/drawing/image';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Ambience } from './Ambience';
import type { ChatBubble } from './chat-bubble';
import { AI_HEADER_HEIGHT, AIChatHeader } from './frame/AIChatHeader';
import { wrapHeight } from './frame/FooterFinishTask';
import { RECORD_ROW_HEIGHT } from './RecordRow';
import type { VoiceChat } from './types';

/** How long the footer takes to come in or to leave, in milliseconds. */
const FOOTER_ENTRANCE = 1000;

interface Props {
  chat: VoiceChat;
  /** The background picture, which fills the screen. */
  picture?: string;
  /** How much the picture is darkened: 0 leaves it as it is, 1 makes it black. */
  veil: number;
  /** Background sounds. The learner can mute them unless `isShowMute` is false. */
  ambience?: string;
  isShowMute?: boolean;
  /** Whether the background sounds are silent while the tutor speaks. During a take, they always are. */
  isAmbienceShy?: boolean;
  /** Shows a spinner instead of the chat. The learner can still close the screen. */
  isLoading?: boolean;
  /** The settings of the problem report. Without them, there is no button to report a problem. */
  report?: Pick<GlobalReportProps, 'feature' | 'screenName' | 'customAddonText'>;
  onClose: () => void;
  /** Ends the talk for a learner who can't be heard. */
  onPass?: () => void;
  renderRow: (row: ChatBubble) => ReactNode;
  rowsStyle?: StyleProp<ViewStyle>;
  /** Renders the footer. It comes in over the record button while `entrance` goes from 0 to 1. */
  renderFooter: (entrance: SharedValue<number>) => ReactNode;
  footerHeight?: number;
  /** The controls with which the learner speaks or types. */
  children: ReactNode;
}

/** A layout for chats by voice. Each screen adds its own bubbles, controls and footer. */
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
  onPass,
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
        {!!picture && <Image source={picture} contentFit="cover" style={StyleSheet.absoluteFill} />}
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
            <View {...outOfSight}>
              {children}
              {onPass && !chat.isBusy && !chat.isFinished && (
                <PassUnheard style={styles.aboveTheControls} onPress={onPass} />
              )}
            </View>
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
  // Clips the footer while it is below the screen. Otherwise a browser's page could be scrolled down to it.
  screen: { flex: 1, overflow: 'hidden', backgroundColor: CommonColors.black },
  content: { flex: 1 },
  veil: { backgroundColor: CommonColors.black },
  ground: { position: 'absolute', right: 0, bottom: 0, left: 0, height: '40%' },
  // Keeps a short chat at the bottom, near the learner's thumb.
  rows: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    gap: ratioW(16),
    paddingTop: AI_HEADER_HEIGHT + ratioW(16),
    // Room for the toast above the record button.
    paddingBottom: ratioW(36),
  },
  // Overlaps the controls by 12 points, so that it doesn't cover the latest message.
  aboveTheControls: { bottom: '100%', marginBottom: -ratioW(12) },
  curtain: { backgroundColor: CommonColors.black },
  clear: { backgroundColor: CommonColors.transparent },
});
