import { useRef, useState } from 'react';
import { View } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { MicSpeakPanel, type MicSpeakPanelHandle } from './MicSpeakPanel';
import { Popup } from './Popup';
import { TYPE } from './result-kinds';

const PASS = 0.75;

export default function MicSpeakPanelDemo() {
  const panel = useRef<MicSpeakPanelHandle>(null);
  const [isRecording, setRecording] = useState(false);
  const [state, setState] = useState('');

  return (
    <>
      <Text>Say "Hello world": {state}</Text>
      <View style={{ height: ratioW(180), justifyContent: 'flex-end' }}>
        <MicSpeakPanel
          ref={panel}
          word="Hello world"
          isRecording={isRecording}
          setRecording={setRecording}
          showAudioButton
          soundPress={() => setState('sound')}
          showNextButton
          nextPress={() => setState('next')}
          onMicPressCustom={() => setState('…')}
          handleSend={({ total_score = 0 }) => {
            setState(`${Math.round(total_score * 100)} %`);
            if (total_score >= PASS) panel.current?.handleShowContentRight(true);
            else panel.current?.handleShowContentTryAgain(true);
          }}
        />
      </View>
      <GlobalButton isLinear text="Guide" onPress={() => panel.current?.handleShowGuide(true)} />
      <GlobalButton
        isLinear
        text="Custom"
        onPress={() =>
          panel.current?.handleShowCustomContent({
            text: 'Nghe lại mẫu nhé',
            icon: Images.icon7_head,
            bgType: 2,
          })
        }
      />
      <View style={{ alignItems: 'flex-start', gap: ratioW(8) }}>
        {Object.values(TYPE).map((type) => (
          <Popup key={type} type={type} />
        ))}
      </View>
    </>
  );
}
