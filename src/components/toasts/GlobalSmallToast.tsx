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
  /** 1: only the bubble. 2: the icon below the bubble. 3: the icon to its left. */
  typeToast?: 1 | 2 | 3;
  /** Set for the app-wide toast, which always shows the same face to the left of the bubble. */
  isToastGlobal?: boolean;
  /** Milliseconds until the toast hides. With null, it stays until `handleHide` is called. */
  duration?: number | null;
  /** The position of the whole toast. */
  wrapStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Called when the toast's time is over, and after each call of `handleHide`. */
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
