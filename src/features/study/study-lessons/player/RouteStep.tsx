import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { StopOrStay } from '#/components/modals/StopOrStay';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** A step's screen that has closed hands over within this time, or opens the one after it (ms). */
const HAND_OVER_MS = 500;

interface Props {
  onOpen: () => void;
  onLeave: () => void;
}

/** Lies beneath a step that has a screen of its own. A learner who closes that one finds this. */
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
