import { useState } from 'react';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { GlobalVolume } from '#/components/steps/GlobalVolume';
import { Text } from '#/components/Text';

import { useVoices } from '../use-voices';
import { SpeechRecognitionUpload } from './SpeechRecognitionUpload';
import type { AsrResult } from './types';

function Transcriber({ language, isVi }: { language: string; isVi?: boolean }) {
  const [isRecording, setRecording] = useState(false);
  const [isWaiting, setWaiting] = useState(false);
  const [text, setText] = useState('');
  const [result, setResult] = useState<AsrResult>();
  const recording = result?.audio_url ?? undefined;
  const { play } = useVoices();

  return (
    <>
      <SpeechRecognitionUpload
        isRecording={isRecording}
        isVi={isVi}
        onFinalMessage={setResult}
        onClose={() => setRecording(false)}
        onWaitingData={setWaiting}
        userMessage={setText}
        customRender={({ stopRecording }) => (
          <GlobalButton
            isLinear
            containerStyle={{ alignSelf: 'center' }}
            text={isRecording ? 'Dừng' : language}
            isLoading={isWaiting}
            onPress={() => (isRecording ? stopRecording() : setRecording(true))}
          />
        )}
      />
      <Text size={20} weight="semibold" style={{ textAlign: 'center' }}>
        {isRecording ? 'Đang nghe…' : text}
      </Text>
      {recording && (
        <GlobalVolume
          label="Nghe lại"
          containerStyle={{ alignSelf: 'center' }}
          onPress={() => play(recording)}
        />
      )}
    </>
  );
}

export default function SpeechRecognitionUploadDemo() {
  return (
    <>
      <Transcriber language="Nói tiếng Anh" />
      <Transcriber language="Nói tiếng Việt" isVi />
    </>
  );
}
