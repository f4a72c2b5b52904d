import { useImperativeHandle, type ReactNode, type Ref } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { Images } from '#/assets/images';
import { announce } from '#/platform/drawing/announce';
import { ratioW } from '#/theme/scale';

import { SpeechBubble } from './SpeechBubble';
import { useTimedContent } from './timed-content';

export interface GlobalSmallToastHandle {
  handleShow: (text: string, icon?: ReactNode) => void;
  handleHide: () => void;
}

declare module '../overlay-refs' {
  interface OverlayHandles {
    smallToastRef: GlobalSmallToastHandle;
  }
}

interface Props {
  ref?: Ref<GlobalSmallToastHandle>;
  /** 1: the bubble alone. 2: the icon beneath it. 3: the icon to its left. */
  typeToast?: 1 | 2 | 3;
  /** The app's own toast: its fixed picture speaks, whatever the layout. */
  isToastGlobal?: boolean;
  /** Milliseconds; null keeps the toast until it is hidden through the handle. */
  duration?: number | null;
  /** Places the whole toast. */
  wrapStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Runs after every hide. */
  handleAfterHideToast?: () => void;
}

/** A speech bubble that comes and goes without animation. */
export function GlobalSmallToast({
  ref,
  typeToast = 1,
  isToastGlobal = false,
  duration = 2000,
  wrapStyle,
  containerStyle,
  titleStyle,
  handleAfterHideToast,
}: Props) {
  const toast = useTimedContent<{ text: string; icon?: ReactNode }>(duration, handleAfterHideToast);

  useImperativeHandle(ref, () => ({
    handleShow(text, icon) {
      toast.show({ text, icon });
      if (isToastGlobal) announce(text);
    },
    handleHide: toast.hide,
  }));

  if (!toast.content) return null;
  const { text, icon } = toast.content;
  const isBeside = isToastGlobal || typeToast === 3;
  return (
    <View
      pointerEvents="none"
      accessibilityRole="alert"
      accessibilityLiveRegion="polite"
      style={[styles.wrap, wrapStyle]}
    >
      <SpeechBubble text={text} isAlone={!isBeside} style={containerStyle} textStyle={titleStyle}>
        {isToastGlobal ? (
          <Image source={Images.popup_face_3} style={styles.speaker} />
        ) : (
          isBeside && icon
        )}
      </SpeechBubble>
      {!isBeside && typeToast === 2 && icon}
    </View>
  );
}

const styles = StyleSheet.create({
  wrap: { alignItems: 'center', justifyContent: 'center' },
  speaker: { width: ratioW(100), height: ratioW(100) },
});
