import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { useSidewaysShake } from '#/components/answers/shake';
import { Gradient } from '#/components/graphics/Gradient';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { FeedbackEvent, Look } from './feedback';

/** The props that `WordButtonStruct` and `WordItemStruct` have in common. */
export interface ChoiceProps {
  title: string;
  isCorrect: boolean;
  isDisable?: boolean;
  /** How far a wrong choice shakes to each side, in points. */
  rotate?: number;
  /** Mutes the button. */
  isPause?: boolean;
  styleTitle?: StyleProp<TextStyle>;
  /** Set a `minHeight` instead of a height, so that long texts aren't cut off. */
  styleBody?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

interface Props extends Pick<ChoiceProps, 'title' | 'rotate' | 'styleTitle' | 'styleBody'> {
  look: Look;
  isLocked: boolean;
  borderRadius: number;
  send: (event: FeedbackEvent) => void;
  onPress: () => void;
}

const { B_W1, gray1, gray3, gray11, green3, green4, red5, white } = CommonColors;

const LOOKS: Record<Look, { border: [string, string]; text: string; verdict?: string }> = {
  Active: { border: [B_W1, B_W1], text: gray1 },
  Selected: { border: [gray11, gray11], text: gray1 },
  Correct: { border: [green3, green4], text: green3, verdict: 'đúng' },
  Incorect: { border: [red5, red5], text: red5, verdict: 'sai' },
  Disable: { border: [gray3, gray3], text: B_W1, verdict: 'sai' },
};

const BORDER = 2;
/**
 * The alpha values that are appended to hex colours: 12 % for the shadow, and 90 % for the body, so that the
 * border's colour shines through.
 */
const SHADOW_ALPHA = '1F';
const BODY_ALPHA = 'E6';

/** One choice of a drill: a button with its text. `look` is the feedback that the button currently shows. */
export function FeedbackButton({
  title,
  look,
  isLocked,
  borderRadius,
  rotate = 3,
  styleTitle,
  styleBody,
  send,
  onPress,
}: Props) {
  const shaking = useSidewaysShake(look === 'Incorect', rotate);
  const { border, text, verdict } = LOOKS[look];
  const isAtRest = look === 'Active';

  return (
    <Animated.View style={shaking}>
      <Pressable
        label={verdict ? `${title}: ${verdict}` : title}
        activeOpacity={1}
        disabled={isLocked}
        onPressIn={() => send('touch')}
        onPressOut={() => send('touchEnd')}
        onPress={() => {
          send('press');
          onPress();
        }}
        style={[
          { borderRadius },
          !isAtRest && { boxShadow: `0 3px 3px ${border[0]}${SHADOW_ALPHA}` },
        ]}
      >
        <Gradient colors={border} style={[styles.frame, { borderRadius }, styleBody]}>
          <View
            style={[
              styles.body,
              {
                borderRadius: borderRadius - BORDER,
                backgroundColor: isAtRest ? white : white + BODY_ALPHA,
              },
            ]}
          >
            <Text size={16} weight="semibold" style={[styles.title, { color: text }, styleTitle]}>
              {title}
            </Text>
          </View>
        </Gradient>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: { padding: BORDER },
  body: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: ratioW(6) },
  title: { maxWidth: '90%', lineHeight: ratioW(20), textAlign: 'center' },
});
