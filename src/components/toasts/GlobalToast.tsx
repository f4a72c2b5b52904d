import NetInfo from '@react-native-community/netinfo';
import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import {
  Animated,
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { TOAST_LENGTH, TOAST_TYPE, type ToastType } from '#/constants/interface';
import { announce } from '#/platform/drawing/announce';
import { glide } from '#/platform/drawing/motion';
import { SwipeUp } from '#/platform/input/gestures';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle, CommonSize } from '#/theme/sizes';

import { Icon } from '../graphics/Icon';
import { Text } from '../Text';
import { SpeechBubble } from './SpeechBubble';

export interface ToastOptions {
  /** The toast's text. Without one, the toast says whether the connection or the app is at fault. */
  title?: string | null;
  type?: ToastType;
  /** The icon for the types "CUSTOM" and "HORIZONTAL". */
  icon?: ImageSourcePropType;
  /** The text colour for the type "CUSTOM". */
  color?: string;
  /** Milliseconds that the toast stays. */
  time?: number;
}

export interface GlobalToastHandle {
  onShow: (options?: ToastOptions) => void;
}

declare module '../overlay-refs' {
  interface OverlayHandles {
    toastRef: GlobalToastHandle;
  }
}

const TROUBLE_HERE = 'THE LUMORA đang gặp chút vấn đề, bạn chờ chút nhé!';
const TROUBLE_WITH_NET = 'Bạn bị lỗi mạng rồi, kiểm tra lại nha.';

const SLIDE_MS = 500;
/** Where the card's slide begins, in points from the top of the screen. */
const HIDDEN_AT = -100;
const SHOWN_AT = CommonSize.paddingTopHeader + ratioW(15);
/** How far the learner has to swipe up to hide the card, in points. */
const SWIPE = 10;

/** The app-wide toast: a card that slides down from the top of the screen and hides by itself. */
export function GlobalToast({
  ref,
  styleContainer,
}: {
  ref?: Ref<GlobalToastHandle>;
  styleContainer?: StyleProp<ViewStyle>;
}) {
  const [toast, setToast] = useState<ToastOptions>({});
  const [text, setText] = useState('');
  const [isShown, setShown] = useState(false);
  const [progress] = useState(() => new Animated.Value(0));
  const showings = useRef(0);
  const hideTimers = useRef<ReturnType<typeof setTimeout>[]>([]);

  useEffect(
    () => () => {
      showings.current += 1;
      hideTimers.current.forEach(clearTimeout);
    },
    [],
  );

  useEffect(() => {
    if (isShown && text) announce(text);
  }, [isShown, text]);

  function slideOut() {
    glide(progress, 0, { duration: SLIDE_MS }, (isFinished) => isFinished && rest());
  }

  function rest() {
    hideTimers.current.splice(0).forEach(clearTimeout);
    setShown(false);
  }

  /**
   * Hides the card after `time` milliseconds. The timer of an earlier text keeps running, so the card hides
   * when the first timer ends.
   */
  function stayFor(time: number) {
    hideTimers.current.push(setTimeout(slideOut, time));
  }

  function onShow(options: ToastOptions = {}) {
    const showing = ++showings.current;
    const { title, time = TOAST_LENGTH.SHORT } = options;
    if (title) setText(title);
    else {
      NetInfo.fetch().then(
        ({ isConnected }) =>
          showing === showings.current && setText(isConnected ? TROUBLE_HERE : TROUBLE_WITH_NET),
        () => {},
      );
    }
    setToast(options);
    setShown(true);
    glide(progress, 1, { duration: SLIDE_MS }, (isFinished) => isFinished && stayFor(time));
  }

  useImperativeHandle(ref, () => ({ onShow }));

  const sliding = {
    opacity: progress,
    transform: [
      {
        translateY: progress.interpolate({
          inputRange: [0, 1],
          outputRange: [HIDDEN_AT, SHOWN_AT],
        }),
      },
    ],
  };

  if (!isShown) return null;
  return (
    <View style={styles.layer} pointerEvents="box-none">
      <SwipeUp distance={SWIPE} onSwipe={slideOut}>
        <Animated.View
          accessibilityRole="alert"
          accessibilityLiveRegion="polite"
          style={[styles.sliding, sliding]}
        >
          <Card toast={toast} text={text} style={styleContainer} />
        </Animated.View>
      </SwipeUp>
    </View>
  );
}

interface CardProps {
  toast: ToastOptions;
  text: string;
  style: StyleProp<ViewStyle>;
}

function Card({ toast: { type = TOAST_TYPE.Custom, icon, color }, text, style }: CardProps) {
  if (type === TOAST_TYPE.HORIZONTAL) {
    return (
      <SpeechBubble style={style} text={text}>
        {icon && <Image source={icon} resizeMode="contain" style={styles.speaker} />}
      </SpeechBubble>
    );
  }
  return (
    <View style={[styles.card, style]}>
      <View style={styles.iconPlace}>
        {type === TOAST_TYPE.Success && <Icon name="check-circle" color={CommonColors.green} />}
        {type === TOAST_TYPE.Error && <Icon name="x-circle" color={CommonColors.red} />}
        {type === TOAST_TYPE.Custom && icon && (
          <Image source={icon} resizeMode="contain" style={styles.icon} />
        )}
      </View>
      <Text size={14} weight="semibold" style={[styles.text, { color: colorOf(type, color) }]}>
        {text}
      </Text>
    </View>
  );
}

function colorOf(type: ToastType, color: string = CommonColors.border) {
  if (type === TOAST_TYPE.Success) return CommonColors.green;
  return type === TOAST_TYPE.Error ? CommonColors.red : color;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', ...absoluteStyle, alignItems: 'center' },
  // On a card, only the text takes swipes. Touches on its icon pass through to the screen's back button
  // below it.
  sliding: { pointerEvents: 'box-none' },
  iconPlace: { pointerEvents: 'none' },
  card: {
    pointerEvents: 'box-none',
    flexDirection: 'row',
    alignItems: 'center',
    width: ratioW(340),
    paddingHorizontal: ratioW(14.42),
    paddingVertical: 10,
    borderRadius: ratioW(5.41),
    backgroundColor: CommonColors.white,
    boxShadow: '0 4px 10px rgba(123, 97, 255, 0.18)',
  },
  icon: { width: ratioW(24), height: ratioW(24) },
  speaker: { width: ratioW(72), height: ratioW(72) },
  text: { flex: 1, marginLeft: ratioW(7.21), lineHeight: ratioW(20) },
});
