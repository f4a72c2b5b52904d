/*
 * Chooses what appears above a record button from the state of the attempt: one toast while the
 * learner speaks, another while the speech is judged, and the guide and result bubbles only
 * between attempts. The button supplies `attempt`, while the drill controls the guide and bubbles
 * through `ref`.
 */
import { useImperativeHandle, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RecordingToast } from '#/media/record-buttons/RecordingToast';
import { ToastWaiting, WrapToast } from '#/media/record-buttons/WrapToast';
import { useResultBubbles } from '#/media/speak-panel/use-result-bubbles';
import { CommonColors } from '#/theme/colors';

import type { Attempt, MicProps } from './drill-mic';

const LOOK = { colors: ['#FFF2E6', '#FFF2E6'], colorTextToast: CommonColors.orange4 };

type Props = Pick<MicProps, 'ref'> & { attempt: Attempt; children: ReactNode };

/** A record button with the toasts and comments that appear above it. */
export function MicStage({ ref, attempt, children }: Props) {
  const { handle, hasGuide, bubbles } = useResultBubbles();
  // What the drill shows through this handle during an attempt isn't rendered until `attempt` is
  // undefined again.
  useImperativeHandle(ref, () => handle);

  return (
    <View style={styles.stage}>
      {children}
      {attempt === 'speaking' && <RecordingToast {...LOOK} />}
      {attempt === 'judging' && <ToastWaiting {...LOOK} />}
      {!attempt && hasGuide && <WrapToast {...LOOK} title="Ấn vào mic để trả lời" />}
      {!attempt && bubbles}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { width: '100%', alignItems: 'center' },
});
