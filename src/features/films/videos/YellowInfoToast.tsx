import { useImperativeHandle, type ReactNode, type Ref } from 'react';
import { StyleSheet, Vibration, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { useTimedContent } from '#/components/toasts/timed-content';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export interface YellowInfoToastHandle {
  /** Shows a text or other content for `duration` milliseconds. */
  show: (content: ReactNode, duration: number) => void;
}

interface Props {
  ref?: Ref<YellowInfoToastHandle>;
  /** The distance from the parent's upper edge, in points. */
  offset?: number;
}

const VIBRATION_MS = 500;

/** A short notice at the top of its parent view. */
export function YellowInfoToast({ ref, offset = 44 }: Props) {
  const toast = useTimedContent<{ content: ReactNode }>();

  useImperativeHandle(ref, () => ({
    show(content, duration) {
      Vibration.vibrate(VIBRATION_MS);
      toast.show({ content }, duration);
    },
  }));

  if (!toast.content) return null;
  const { content } = toast.content;
  return (
    <View
      accessibilityRole="alert"
      accessibilityLiveRegion="polite"
      style={[styles.place, { top: offset }]}
    >
      <View style={styles.card}>
        <Icon name="info" size={24} color={CommonColors.yellow} />
        {typeof content === 'string' ? (
          <Text size={16} weight="bold" style={styles.text}>
            {content}
          </Text>
        ) : (
          content
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 2,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  card: {
    width: ratioW(340),
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 16,
    borderRadius: 24,
    opacity: 0.97,
    backgroundColor: '#FFF9E0',
    boxShadow: '0 4px 12px rgba(255, 153, 0, 0.2)',
  },
  text: { flex: 1, color: CommonColors.yellow },
});
