import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { StopOrStay } from '#/components/modals/StopOrStay';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/**
 * Milliseconds from the closing of the step's own screen until the learner is asked whether to continue.
 * Within this time, a finished step moves the lesson on, and a step with several screens opens the next one,
 * so no question appears.
 */
const HAND_OVER_MS = 500;

interface Props {
  onOpen: () => void;
  onLeave: () => void;
}

/**
 * Plays a step that has a screen of its own, by opening that screen. If the learner closes it before the
 * step has ended, they are asked here whether to stop or to continue.
 */
export function RouteStep({ onOpen, onLeave }: Props) {
  const isFocused = useIsFocused();
  const hasOpened = useRef(false);
  const [isBack, setBack] = useState(false);

  const open = useEffectEvent(onOpen);
  useEffect(() => {
    if (!isFocused) return undefined;
    if (!hasOpened.current) open();
    hasOpened.current = true;
    const timer = setTimeout(() => setBack(true), HAND_OVER_MS);
    return () => {
      clearTimeout(timer);
      setBack(false);
    };
  }, [isFocused]);

  if (!isBack) return <Loading color={CommonColors.jade_green} style={styles.clear} />;
  return (
    <View style={styles.page}>
      <Text size={18} weight="semibold" style={styles.text}>
        Bạn chưa học xong phần này.
      </Text>
      <StopOrStay stop="Tạm dừng" stay="Học tiếp" onStop={onLeave} onStay={onOpen} />
    </View>
  );
}

const styles = StyleSheet.create({
  clear: { backgroundColor: CommonColors.transparent },
  page: { flex: 1, justifyContent: 'center', gap: ratioW(24), padding: ratioW(24) },
  text: { textAlign: 'center' },
});
