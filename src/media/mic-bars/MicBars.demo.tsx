/*
 * Shows the mic bars one below another with a small caller around them, so that their states can
 * be tried by hand. `Study`, `Live` and `Conversation` each keep their own `useTurn` and spread it
 * into their bar: presses move the turn on, and the final message becomes text in the heading. The
 * row at the bottom has no turns and only toggles a flag.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';

import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { GlobalMic } from './GlobalMic';
import { GlobalMicV2 } from './GlobalMicV2';
import { MicLottie } from './MicLottie';
import { StudyGlobalMicV2 } from './StudyGlobalMicV2';

const TEXT = 'Hello world, how are you today?';

/** The state that every caller of a mic bar has to keep. */
function useTurn() {
  // Goes from idle to speaking on the first press, to scoring on the second, and back to idle
  // through `onCloseMic`. A press without `stop` while speaking changes nothing, so the turn
  // survives when `StudyGlobalMicV2` changes recogniser and calls `onMicPress` with no argument.
  const [state, setState] = useState<'idle' | 'speaking' | 'scoring'>('idle');
  return {
    isRecording: state !== 'idle',
    isDisable: state === 'scoring',
    onMicPress(stop?: () => void) {
      if (state === 'idle') setState('speaking');
      else if (stop) {
        // Set before `stop` runs, because `stop` may call `onCloseMic` synchronously, as
        // `SpeechRecognitionOffline` does. The other way round, scoring would overwrite idle and
        // the mic would stay disabled.
        setState('scoring');
        stop();
      }
    },
    onCloseMic: () => setState('idle'),
  };
}

function Study({ isOffline = false }) {
  const turn = useTurn();
  const [state, setState] = useState('');
  return (
    <View>
      <Text>
        StudyGlobalMicV2 {isOffline && '(device first)'} {state}
      </Text>
      <StudyGlobalMicV2
        {...turn}
        speechOffline={isOffline}
        dataForGrading={{ text: TEXT }}
        onFinalMessage={({ result }) =>
          setState(`${Math.round((result?.total_score ?? 0) * 100)} %`)
        }
        showAudioButton
        audioPress={() => setState('sound')}
        showNextButton
        nextPress={() => setState('next')}
      />
    </View>
  );
}

function Conversation() {
  const turn = useTurn();
  const [state, setState] = useState('');
  return (
    <View>
      <Text>GlobalMicV2, words: {state}</Text>
      <GlobalMicV2
        {...turn}
        speechOffline
        widthMic={ratioW(160)}
        onWatingData={(isWaiting) => isWaiting && setState('…')}
        onFinalMessage={({ result }) => setState(result.offline)}
      />
    </View>
  );
}

function Live() {
  const turn = useTurn();
  const [state, setState] = useState('');
  return (
    <View>
      <Text>GlobalMicV2, live: {state}</Text>
      <GlobalMicV2
        {...turn}
        dataForGrading={{ text: TEXT }}
        onFinalMessage={({ result }) => setState(result?.text ?? '')}
      />
    </View>
  );
}

export default function MicBarsDemo() {
  const [isRecording, setRecording] = useState(false);
  const lottie = useRef<React.ComponentRef<typeof MicLottie>>(null);
  // Both mics share this flag, so pressing either one changes the two together.
  const toggle = () => setRecording(!isRecording);

  return (
    <>
      <Text>{TEXT}</Text>
      <Study />
      <Study isOffline />
      <Live />
      <Conversation />
      <View
        style={{ flexDirection: 'row', justifyContent: 'space-evenly', paddingTop: ratioW(50) }}
      >
        <GlobalMic isRecording={isRecording} handlePressMic={toggle} />
        <MicLottie ref={lottie} isRecording={isRecording} handlePressMic={toggle} />
        <GlobalMic isDisable />
      </View>
    </>
  );
}
