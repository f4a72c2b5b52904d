import { useState } from 'react';
import { View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { InputText } from '#/components/InputText';
import { GlobalCircularProgress } from '#/components/score/GlobalCircularProgress';
import { GlobalLookup } from '#/components/steps/GlobalLookup';
import { GlobalVolume } from '#/components/steps/GlobalVolume';
import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { useVoices } from '../use-voices';
import { SpeechRecognitionWave } from './SpeechRecognitionWave';
import type { SpeakingScoreMessage } from './types';

function Score({ message: { result, audio_url } }: { message: SpeakingScoreMessage }) {
  const { play } = useVoices();
  return (
    <View style={{ alignItems: 'center', gap: ratioW(16) }}>
      <GlobalCircularProgress
        fill={(result?.total_score ?? 0) * 100}
        size={ratioW(120)}
        strokeWidth={ratioW(6)}
      />
      <GlobalLookup letters={result?.words} size={28} weight="bold" />
      <GlobalVolume label="Nghe lại" onPress={() => play(audio_url)} />
    </View>
  );
}

export default function SpeechRecognitionWaveDemo() {
  const [text, setText] = useState('Hello world, how are you today?');
  const [isRecording, setRecording] = useState(false);
  const [isStopping, setStopping] = useState(false);
  const [state, setState] = useState('Nhấn rồi đọc to câu trên');
  const [message, setMessage] = useState<SpeakingScoreMessage>();

  function start() {
    setMessage(undefined);
    setStopping(false);
    setState('Đang nghe…');
    setRecording(true);
  }

  return (
    <>
      <InputText placeholder="Câu cần nói" value={text} onChangeText={setText} />
      <SpeechRecognitionWave
        isRecording={isRecording}
        useForModule="learning-card"
        dataForGrading={{ text }}
        onFinalMessage={(final) => {
          setMessage(final);
          setState('Đã chấm điểm');
        }}
        onSilenceMessage={() => setState('Mình chưa nghe thấy gì')}
        onClose={() => {
          setRecording(false);
          setState((last) => (last.endsWith('…') ? 'Chưa có điểm, bạn thử lại nhé' : last));
        }}
        customRender={({ stopRecording }) => (
          <GlobalButton
            isLinear
            containerStyle={{ alignSelf: 'center' }}
            text={isRecording ? 'Dừng' : 'Nói'}
            disabled={isRecording && isStopping}
            onPress={() => {
              if (!isRecording) return start();
              setStopping(true);
              setState('Đang chấm điểm…');
              return stopRecording();
            }}
          />
        )}
      />
      <Text style={{ textAlign: 'center' }}>{state}</Text>
      {message && <Score message={message} />}
    </>
  );
}
