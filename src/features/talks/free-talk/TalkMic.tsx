import { StyleSheet, View } from 'react-native';

import { useOutOfSight } from '#/hooks/out-of-sight';
import { MicASR } from '#/media/record-buttons/mic-set';
import { RecordingToast } from '#/media/record-buttons/RecordingToast';
import type { AsrResult } from '#/media/speech/types';

import type { Talk, TalkEvent } from './logic/talk';

interface Props {
  phase: Talk['phase'];
  send: (event: TalkEvent) => void;
  onAnswer: (answer: AsrResult) => void;
}

/**
 * The record button. After a recording it is hidden, but stays mounted until the server has turned the
 * recording into text.
 */
export function TalkMic({ phase, send, onAnswer }: Props) {
  const isOut = phase === 'transcribing';
  const outOfSight = useOutOfSight(isOut);

  return (
    <View {...outOfSight} style={[styles.place, isOut && styles.out]}>
      <MicASR
        isVi={false}
        onStatusRecordingChange={(isOn) => send({ type: 'recording', isOn })}
        onChangeLoadingSpeak={(isOn) => send({ type: 'transcribing', isOn })}
        onRecordingComplete={onAnswer}
      />
      {phase === 'recording' && <RecordingToast />}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'center' },
  out: { opacity: 0 },
});
