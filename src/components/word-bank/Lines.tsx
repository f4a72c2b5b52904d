import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  type ReactNode,
  type Ref,
} from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** What the bank tells its answer area. */
export interface AnswerLines {
  numLines: number;
  containerHeight: number;
  lineHeight: number;
}

export interface LinesHandle {
  handleShow: (text: string, icon?: ReactNode) => void;
  handleHide: () => void;
}

interface Props extends AnswerLines {
  ref?: Ref<LinesHandle>;
  containerStyle?: StyleProp<ViewStyle>;
  lineStyle?: StyleProp<ViewStyle>;
  bgColor?: string;
  /** Milliseconds; without it the toast stays until it is hidden. */
  duration?: number;
  handlerInit?: () => void;
  isShowToast?: boolean;
}

/** How far the panel reaches beyond the rows. */
const ABOVE = 8;
const BELOW = 24;

/**
 * The ruled answer area of the word bank, with a small toast for what the screen has to say. It has
 * no view of its own, so that the words lie above the panel and below the toast.
 */
export function Lines({
  ref,
  numLines,
  containerHeight,
  lineHeight,
  containerStyle,
  lineStyle,
  bgColor = CommonColors.red,
  duration,
  handlerInit,
  isShowToast = true,
}: Props) {
  const toast = useRef<GlobalSmallToastHandle>(null);
  useImperativeHandle(
    ref,
    () => ({
      handleShow: (text, icon) => toast.current?.handleShow(text, icon),
      handleHide: () => toast.current?.handleHide(),
    }),
    [],
  );

  const init = useEffectEvent(() => handlerInit?.());
  useEffect(() => init(), []);

  return (
    <>
      <View
        style={[
          styles.panel,
          { height: containerHeight + ABOVE + BELOW, backgroundColor: bgColor },
          containerStyle,
        ]}
      />
      {Array.from({ length: numLines }, (_, row) => (
        <View key={row} style={[{ height: lineHeight }, lineStyle]} />
      ))}
      {isShowToast && (
        <GlobalSmallToast
          ref={toast}
          typeToast={3}
          duration={duration ?? null}
          wrapStyle={styles.toast}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  panel: { position: 'absolute', top: -ABOVE, width: ratioW(342), alignSelf: 'center' },
  toast: { position: 'absolute', top: ratioW(30), alignSelf: 'center', zIndex: 10 },
});
