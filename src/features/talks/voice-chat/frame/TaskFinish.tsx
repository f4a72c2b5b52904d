import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, Vibration, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { useTimers } from '#/hooks/timers';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Task {
  text?: string;
}

export interface TaskFinishHandle {
  handleShow: (tasks: Task[]) => void;
}

const VIBRATION_MS = 500;
const FADE = { duration: 300 };
const RISE = ratioW(30);
/** How long the tasks are shown, from the call of `handleShow`, in milliseconds. */
const SHOWN_FOR = 4000;

/** Shows for a moment which tasks of a situation are done. @public */
export function TaskFinish({ ref }: { ref?: Ref<TaskFinishHandle> }) {
  const [tasks, setTasks] = useState<Task[]>([]);
  const progress = useSharedValue(0);
  const after = useTimers();

  useImperativeHandle(ref, () => ({
    handleShow(done) {
      setTasks(done);
      Vibration.vibrate(VIBRATION_MS);
      progress.set(withTiming(1, FADE));
      after(SHOWN_FOR, () => progress.set(withTiming(0, FADE)));
    },
  }));

  const rising = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ translateY: RISE * (1 - progress.value) }],
  }));

  return (
    <Animated.View aria-live="polite" style={[styles.card, rising]}>
      {tasks.map(({ text }, index) => (
        <View key={index} style={styles.task}>
          <Icon name="check-circle" size={ratioW(20)} color={CommonColors.jade_green} />
          <Text size={14} weight="semibold" style={styles.text}>
            {text}
          </Text>
        </View>
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    top: ratioW(96),
    alignSelf: 'center',
    width: ratioW(343),
    gap: ratioW(8),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 16px ${CommonColors.shadow}`,
    pointerEvents: 'none',
  },
  task: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  text: { flex: 1 },
});
