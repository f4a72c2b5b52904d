import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { radiusOf } from '#/components/chat/TypingBar';
import { Icon } from '#/components/graphics/Icon';
import { GrowingField } from '#/components/GrowingField';
import { Pressable } from '#/components/Pressable';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { osName } from '#/platform/device';
import { keepFocus } from '#/platform/input/keep-focus';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { ButtonSuggest } from '../frame/ButtonSuggest';

interface Props {
  /** Called when the learner wants to speak instead. */
  handleMicPress: () => void;
  /** Called with the trimmed text, but never with an empty one. */
  handleSubmit: (text: string) => void;
  initialText?: string;
  /** Disables sending. The learner can still type. */
  isDisable?: boolean;
  /** Whether the field gets the focus when it appears. */
  isFocus?: boolean;
  /** The state of the hint button. Absent if the chat has no hints. */
  hint?: { isOffered: boolean; isShown: boolean; toggle: () => void };
}

/** The bar in which the learner types a turn instead of speaking it. */
export function InputGpt({
  handleMicPress,
  handleSubmit,
  initialText = '',
  isDisable = false,
  isFocus = false,
  hint,
}: Props) {
  const [text, setText] = useState(initialText);
  const [isTyping, setTyping] = useState(false);
  const field = useRef<TextInput>(null);
  const { paddingBottom } = useSafeAreaPadding();

  useEffect(() => {
    if (isFocus) field.current?.focus();
  }, [isFocus]);

  function type(next: string) {
    setText(next);
    if (next) setTyping(true);
  }

  function submit() {
    const answer = text.trim();
    setText('');
    if (answer) handleSubmit(answer);
  }

  const isLocked = isDisable || !text;
  return (
    <View style={[styles.bar, { paddingBottom: paddingBottom + PADDING }]}>
      {/* Only the buttons get `keepFocus`. On the field itself, it would stop a press from placing the
          cursor. */}
      <View {...keepFocus}>
        <LeftPart
          isTyping={isTyping}
          hint={hint}
          handleMicPress={handleMicPress}
          onExpand={() => setTyping(false)}
        />
      </View>
      <GrowingField
        ref={field}
        placeholder={isDisable ? 'Vui lòng chờ' : 'Vui lòng nhập'}
        placeholderTextColor={CommonColors.gray17}
        accessibilityLabel="Câu trả lời"
        // In chats with hints, the keyboard shouldn't suggest words. On Android, only the keyboard for
        // visible passwords suggests none.
        keyboardType={hint && osName === 'android' ? 'visible-password' : 'default'}
        cursorColor={CURSOR}
        selectionColor={CURSOR}
        value={text}
        onChangeText={type}
        onFocus={() => setTyping(true)}
        onBlur={() => setTyping(false)}
        style={[styles.field, { borderRadius: radiusOf(text) }]}
        textStyle={styles.text}
      />
      <View {...keepFocus}>
        <Pressable
          label="Gửi"
          disabled={isLocked}
          style={[styles.send, isLocked && styles.faded]}
          onPress={submit}
        >
          <Icon name="send" size={ratioW(24)} color={CommonColors.white} />
        </Pressable>
      </View>
    </View>
  );
}

interface LeftPartProps extends Pick<Props, 'hint' | 'handleMicPress'> {
  isTyping: boolean;
  onExpand: () => void;
}

/**
 * The buttons for speaking and for hints. If both are there, they make room for the text while the learner
 * types, and an arrow brings them back.
 */
function LeftPart({ isTyping, hint, handleMicPress, onExpand }: LeftPartProps) {
  const isFolded = isTyping && !!hint;
  const ways = useOutOfSight(isFolded);
  const back = useOutOfSight(!isFolded);

  const typing = useSharedValue(0);
  useEffect(() => {
    typing.set(withTiming(isTyping ? 1 : 0, { duration: 300 }));
  }, [isTyping, typing]);

  const restWidth = hint ? REST_WIDTH : MIC_WIDTH;
  const narrowing = useAnimatedStyle(() => ({
    width: interpolate(typing.get(), [0, 1], [restWidth, TYPING_WIDTH]),
  }));
  const leaving = useAnimatedStyle(() => ({
    width: interpolate(typing.get(), [0, 0.5, 1], [WAYS_WIDTH, 0, 0]),
    opacity: 1 - typing.get(),
  }));
  const coming = useAnimatedStyle(() => ({
    width: interpolate(typing.get(), [0, 0.5, 1], [0, EXPAND_WIDTH, EXPAND_WIDTH]),
    opacity: interpolate(typing.get(), [0, 0.5, 1], [0, 0, 1]),
  }));

  const microphone = (
    <Pressable label="Trả lời bằng giọng nói" style={styles.mic} onPress={handleMicPress}>
      <Icon name="mic" size={ratioW(20)} color={CommonColors.white} />
    </Pressable>
  );

  if (!hint) return <Animated.View style={[styles.left, narrowing]}>{microphone}</Animated.View>;
  return (
    <Animated.View style={[styles.left, narrowing]}>
      <Animated.View style={[styles.group, leaving]}>
        <View {...ways} style={styles.ways}>
          {microphone}
          <ButtonSuggest
            isSuggested={hint.isShown}
            isDisabled={!hint.isOffered}
            onPress={hint.toggle}
          />
        </View>
      </Animated.View>
      <Animated.View style={[styles.group, coming]}>
        <View {...back}>
          <Pressable label="Hiện các nút" style={styles.expand} onPress={onExpand}>
            <Icon name="right" size={EXPAND_WIDTH} color={CommonColors.white} />
          </Pressable>
        </View>
      </Animated.View>
    </Animated.View>
  );
}

const CURSOR = '#00A3FF';
const PADDING = ratioW(12);
const LINE = 20;
/** The height of a field with one line. */
const HEIGHT = ratioW(34);

/** Widths of the left part: with the hint button, with the microphone alone, and while the learner types. */
const REST_WIDTH = ratioW(136);
const MIC_WIDTH = ratioW(56);
const TYPING_WIDTH = ratioW(52);
/** Widths of what the left part contains: both buttons, or the arrow. */
const WAYS_WIDTH = ratioW(108);
const EXPAND_WIDTH = ratioW(24);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingTop: PADDING,
    backgroundColor: 'rgba(24, 25, 28, 0.75)',
  },
  // Includes the bar's padding. A lower `group` would cut off the buttons, and browsers would scroll inside
  // it to show them.
  left: {
    height: HEIGHT + 2 * PADDING,
    marginVertical: -PADDING,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  group: { height: '100%', justifyContent: 'center', overflow: 'hidden' },
  ways: {
    width: WAYS_WIDTH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  mic: {
    width: ratioW(32),
    height: ratioW(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white_02,
  },
  expand: { height: HEIGHT, justifyContent: 'center' },
  field: {
    flex: 1,
    minHeight: HEIGHT,
    maxHeight: ratioW(osName === 'ios' ? 90 : 80),
    backgroundColor: 'rgba(44, 47, 51, 0.75)',
  },
  text: {
    ...Fonts.BeVietnamProRegular,
    paddingVertical: (HEIGHT - LINE) / 2,
    paddingHorizontal: ratioW(12),
    // Not scaled, because browsers on iPhones zoom in on a field with smaller letters.
    fontSize: 16,
    lineHeight: LINE,
    color: CommonColors.white,
  },
  send: {
    height: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: ratioW(14),
  },
  faded: { opacity: 0.5 },
});
