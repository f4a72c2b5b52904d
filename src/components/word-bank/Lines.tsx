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

/** What a word bank passes to its answer area. */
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
  /** Milliseconds until the toast hides. By default, it stays until `handleHide` is called. */
  duration?: number;
  handlerInit?: () => void;
  isShowToast?: boolean;
}

/** How far the panel reaches above the rows, and below them. */
const ABOVE = 8;
const BELOW = 24;

/**
 * The answer area of a word bank: rows on a panel, with a small toast for the screen's messages. The panel
 * and the toast aren't wrapped in a view of their own, so that the words can be drawn between them.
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
