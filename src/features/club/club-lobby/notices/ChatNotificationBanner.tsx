import { useImperativeHandle, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { notificationRef } from '#/components/overlay-refs';
import { Text } from '#/components/Text';
import { TOAST_LENGTH } from '#/constants/interface';
import { ClubAvatar } from '#/features/club/club-base/ClubAvatar';
import { NAMELESS, type Notice } from '#/features/club/club-base/records';
import { useTimers } from '#/hooks/timers';
import { glide } from '#/platform/drawing/motion';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    notificationRef: { onShow: (notice: Partial<Notice>) => void };
  }
}

const SLIDE_MS = 500;
/** The vertical offset of the hidden banner, above the screen. */
const HIDDEN_AT = -100;

/** Announces a new chat message. The banner slides in at the top, and disappears after a moment. */
export function ChatNotificationBanner() {
  const [notice, setNotice] = useState<Partial<Notice>>();
  const [progress] = useState(() => new Animated.Value(0));
  const shownAt = useNavPadding() + ratioW(5);
  const after = useTimers();
  const cancelLeaving = useRef(() => {});

  const slide = (to: 0 | 1, onEnd: () => void) =>
    glide(progress, to, { duration: SLIDE_MS }, (isFinished) => isFinished && onEnd());

  const leave = () => slide(0, () => setNotice(undefined));

  useImperativeHandle(notificationRef, () => ({
    onShow(next) {
      cancelLeaving.current();
      setNotice(next);
      slide(1, () => {
        cancelLeaving.current = after(TOAST_LENGTH.SHORT, leave);
      });
    },
  }));

  if (!notice) return null;
  const { avatar, nickname = NAMELESS, content } = notice;
  const translateY = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [HIDDEN_AT, shownAt],
  });
  return (
    <View style={styles.layer}>
      <Animated.View
        accessibilityRole="alert"
        accessibilityLiveRegion="polite"
        style={[styles.card, { opacity: progress, transform: [{ translateY }] }]}
      >
        <ClubAvatar uri={avatar} size={50} />
        <View style={styles.texts}>
          <Text size={16} weight="bold" numberOfLines={1}>
            {nickname}
          </Text>
          <Text size={14} numberOfLines={1} style={styles.content}>
            {content}
          </Text>
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The layer lets presses through, so that the Back button below it works all the time.
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    width: ratioW(350),
    height: ratioW(70),
    paddingHorizontal: ratioW(12),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: '0 4px 16px rgba(37, 50, 85, 0.2)',
  },
  texts: { flex: 1, marginLeft: ratioW(12) },
  content: { marginTop: ratioW(2), color: CommonColors.gray12 },
});
