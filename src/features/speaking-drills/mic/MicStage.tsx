/*
 * Stacks the given record button with a message picked by the attempt: a recording toast while it
 * is 'speaking', a waiting toast while it is 'judging'. With no attempt, the guide toast shows if
 * the hook reports a guide, next to whatever result bubbles there are. The parent steers those
 * bubbles through the ref, which hands out the hook's own handle.
 */
import { useImperativeHandle, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RecordingToast } from '#/media/record-buttons/RecordingToast';
import { ToastWaiting, WrapToast } from '#/media/record-buttons/WrapToast';
import { useResultBubbles } from '#/media/speak-panel/use-result-bubbles';
import { CommonColors } from '#/theme/colors';

import type { Attempt, MicProps } from './drill-mic';

type Props = Pick<MicProps, 'ref' | 'bgToast' | 'colorTextToast'> & {
  attempt: Attempt;
  children: ReactNode;
};

/** A record button with what is said above it. */
export function MicStage({
  ref,
  attempt,
  bgToast,
  colorTextToast = CommonColors.white,
  children,
}: Props) {
  const { handle, hasGuide, bubbles } = useResultBubbles();
  // There is no dependency list, so the ref is set anew after each render and never keeps an
  // earlier handle.
  useImperativeHandle(ref, () => handle);
  const look = { colors: bgToast, colorTextToast };

  return (
    <View style={styles.stage}>
      {children}
      {attempt === 'speaking' && <RecordingToast {...look} />}
      {attempt === 'judging' && <ToastWaiting {...look} />}
      {!attempt && hasGuide && <WrapToast {...look} title="Ấn vào mic để trả lời" />}
      {!attempt && bubbles}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { width: '100%', alignItems: 'center' },
});
