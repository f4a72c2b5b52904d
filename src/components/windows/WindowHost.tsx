import {
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
  type ReactNode,
} from 'react';
import {
  Animated,
  Easing,
  KeyboardAvoidingView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useDispatch } from 'react-redux';

import { useSettled } from '#/hooks/settled';
import { StandsStill } from '#/hooks/timers';
import { glide } from '#/platform/drawing/motion';
import { onWindowBack } from '#/platform/input/back-button';
import { loseQuestions, useIsAsked } from '#/platform/input/system-question';
import { enterWindow, setReachable } from '#/platform/input/window-focus';
import { reportProblem } from '#/services/problems';
import { updateStatusModalShow } from '#/store/flags';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { absoluteStyle } from '#/theme/sizes';

import { GlobalErrorBoundries } from '../failures/GlobalErrorBoundries';
import { Pressable } from '../Pressable';
import { TouchShield } from '../TapShield';
import { NotesAbove } from './AboveWindows';
import {
  finishHiding,
  getWindows,
  removeWindow,
  subscribeToWindows,
  type OpenWindow,
} from './window-stack';

const Nothing = () => null;

const SHOW_MS = 350;
const HIDE_MS = 450;
export const ZOOM_IN_MS = 450;
const ZOOM_OUT_MS = 400;

interface Props {
  children: ReactNode;
  /** Shown above all windows. */
  messages?: ReactNode;
}

/** Draws the app and the open windows above it. Whatever a window covers is paused. */
export function WindowHost({ children, messages }: Props) {
  const windows = useSyncExternalStore(subscribeToWindows, getWindows);
  const top = windows.at(-1);
  const isCovered = top !== undefined;
  const app = useRef<View>(null);
  const isHeld = useSelector(({ app }) => !!app?.isModalShow);
  const isAsked = useIsAsked();
  useEffect(() => loseQuestions, []);
  const dispatch = useDispatch();
  const isModalShow = windows.some(({ props }) => props.isVisible);
  useEffect(() => {
    dispatch(updateStatusModalShow({ data: { isModalShow } }));
  }, [dispatch, isModalShow]);

  useLayoutEffect(() => setReachable(app.current, !isCovered), [isCovered]);

  useEffect(() => {
    if (!isCovered) return undefined;
    return onWindowBack(() => {
      const props = getWindows().at(-1)?.props;
      if (props?.isVisible) (props.onBack ?? props.onPressOutside)?.();
    });
  }, [isCovered]);

  return (
    <View style={styles.fill}>
      {/* Without `collapsable={false}`, phones would add this view only with the first window, and
          create all screens again inside it. */}
      <View ref={app} collapsable={false} style={styles.fill} {...(isCovered && unread)}>
        <StandsStill value={isCovered || isAsked || isHeld}>{children}</StandsStill>
      </View>
      {windows.map((window) => (
        <Layer key={window.id} window={window} isTop={window === top} />
      ))}
      <NotesAbove />
      {messages}
    </View>
  );
}

function Layer({ window: { id, props }, isTop }: { window: OpenWindow; isTop: boolean }) {
  const {
    isVisible,
    children,
    place = 'center',
    animation = 'slide',
    backdropColor = CommonColors.black,
    backdropOpacity = 0.6,
    isBackdropQuick = false,
    onPressOutside,
  } = props;
  const { height } = useWindowDimensions();
  const layer = useRef<View>(null);
  const [progress] = useState(() => new Animated.Value(0));
  const isSettled = useSettled(isVisible);
  const [showMs, hideMs] = animation === 'zoom' ? [ZOOM_IN_MS, ZOOM_OUT_MS] : [SHOW_MS, HIDE_MS];

  useEffect(() => {
    const manner = isVisible
      ? { duration: showMs, easing: Easing.out(Easing.cubic) }
      : { duration: hideMs, easing: Easing.inOut(Easing.quad) };
    glide(progress, isVisible ? 1 : 0, manner, (isFinished) => {
      if (isFinished && !isVisible) finishHiding(id);
    });
  }, [id, isVisible, progress, showMs, hideMs]);

  // A window that is closing still keeps touches from the screen below, but takes none itself.
  const isReachable = isTop && isVisible;
  useLayoutEffect(() => {
    setReachable(layer.current, isReachable);
    if (isReachable) enterWindow(layer.current);
  }, [isReachable]);

  /**
   * Removes a window whose content can't be drawn, for example because of the server's data. The app stays
   * open.
   */
  function onFailed(error: unknown) {
    reportProblem('window', error);
    removeWindow(id);
  }

  const isBackdropGone = isBackdropQuick && !isVisible;
  const to = (from: number, end: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, end] });
  const backdrop = { opacity: isBackdropGone ? 0 : to(0, backdropOpacity) };
  const content =
    animation === 'slide'
      ? { transform: [{ translateY: to(place === 'top' ? -height : height, 0) }] }
      : animation === 'fade'
        ? { opacity: progress }
        : { opacity: progress, transform: [{ scale: to(0.3, 1) }] };

  return (
    <View ref={layer} style={styles.layer} {...(isTop ? read : unread)}>
      <TouchShield />
      <Animated.View style={[styles.backdrop, { backgroundColor: backdropColor }, backdrop]} />
      <Animated.View style={[styles.fill, content]} pointerEvents={isSettled ? 'box-none' : 'none'}>
        {onPressOutside && (
          <Pressable
            label="Đóng"
            focusable={false}
            activeOpacity={1}
            style={styles.layer}
            onPress={onPressOutside}
          />
        )}
        <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" style={styles[place]}>
          <GlobalErrorBoundries fallBackComponent={Nothing} onFailed={onFailed}>
            <StandsStill value={!isTop}>{children}</StandsStill>
          </GlobalErrorBoundries>
        </KeyboardAvoidingView>
      </Animated.View>
    </View>
  );
}

/** Props for screen readers: they read the topmost layer, and skip everything below it. */
const read = { accessibilityViewIsModal: true } as const;
const unread = {
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
} as const;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  layer: { position: 'absolute', ...absoluteStyle },
  // `backfaceVisibility` gives the backdrop a drawing layer of its own. Without it, browsers darken the
  // corners of a round card twice.
  backdrop: { position: 'absolute', ...absoluteStyle, backfaceVisibility: 'hidden' },
  top: { flex: 1, justifyContent: 'flex-start' },
  center: { flex: 1, justifyContent: 'center' },
  bottom: { flex: 1, justifyContent: 'flex-end' },
});
