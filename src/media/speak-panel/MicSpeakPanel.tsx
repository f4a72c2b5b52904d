import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalVolume } from '#/components/steps/GlobalVolume';
import { ratioBelow189, ratioH, ratioW } from '#/theme/scale';

import { MicSpeakWithStatusToast } from '../record-buttons/mic-set';
import { NextButton } from '../record-buttons/NextButton';
import { WrapToast } from '../record-buttons/WrapToast';
import type { SpeechCheckResult } from '../speech/types';
import { Popup, type PopupProps } from './Popup';
import { TYPE, type ResultType } from './result-kinds';

type CustomContent = Pick<PopupProps, 'text' | 'icon' | 'bgType'>;

export interface MicSpeakPanelHandle {
  handleShowGuide: (isShown: boolean) => void;
  handleShowContentRight: (isShown: boolean) => void;
  handleShowContentTryAgain: (isShown: boolean) => void;
  handleShowContentTryAgainV2: (isShown: boolean) => void;
  handleShowContentLearnAgain: (isShown: boolean) => void;
  handleShowCustomContent: (content?: CustomContent) => void;
}

interface Props {
  ref?: Ref<MicSpeakPanelHandle>;
  /** What the learner is to say. */
  word: string;
  /** From the start of a recording until its score, or until it is clear that none will come. */
  isRecording: boolean;
  setRecording: (isRecording: boolean) => void;
  handleSend: (result: SpeechCheckResult) => void;
  onMicPressCustom?: () => void;
  showAudioButton?: boolean;
  soundPress?: () => void;
  showNextButton?: boolean;
  nextPress?: () => void;
  /** The guide's text. */
  colorTextToast?: string;
}

const GUIDE_TIME = 3000;
const RESULT_TIME = 2000;

/** A finished recording is on its way to the score by then (ms). */
const SENT_WITHIN = 100;

/** What is shown for a while, by name; each keeps the time of its first showing. */
function useBubbles() {
  const [shown, setShown] = useState<Record<string, PopupProps | undefined>>({});
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());

  useEffect(() => {
    const running = timers.current;
    return () => running.forEach(clearTimeout);
  }, []);

  function show(name: string, bubble: PopupProps | undefined, duration: number) {
    const set = (value?: PopupProps) => setShown((all) => ({ ...all, [name]: value }));
    set(bubble);
    const timer = setTimeout(() => {
      timers.current.delete(timer);
      set();
    }, duration);
    timers.current.add(timer);
  }

  return [shown, show] as const;
}

/** The foot of a step in which one text is said and scored. */
export function MicSpeakPanel({
  ref,
  word,
  isRecording,
  setRecording,
  handleSend,
  onMicPressCustom,
  showAudioButton = false,
  soundPress,
  showNextButton = false,
  nextPress,
  colorTextToast,
}: Props) {
  const [{ guide, ...results }, show] = useBubbles();
  const giveUp = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(giveUp.current), []);

  const showResult = (type: ResultType) => (isShown: boolean) =>
    show(type, isShown ? { type } : undefined, RESULT_TIME);

  useImperativeHandle(ref, () => ({
    handleShowGuide: (isShown) => show('guide', isShown ? {} : undefined, GUIDE_TIME),
    handleShowContentRight: showResult(TYPE.QUA_XUAT_SAC),
    handleShowContentTryAgain: showResult(TYPE.THU_LAI_NHE),
    handleShowContentTryAgainV2: showResult(TYPE.SAI_ROI_THU_LAI_NHE),
    handleShowContentLearnAgain: showResult(TYPE.HOC_LAI_SAU),
    handleShowCustomContent: (content) => show('custom', content, RESULT_TIME),
  }));

  /** A recording that could not begin, or came to nothing, is never sent: the step goes on. */
  function followRecording(isOn: boolean) {
    clearTimeout(giveUp.current);
    if (isOn) setRecording(true);
    else giveUp.current = setTimeout(setRecording, SENT_WITHIN, false);
  }

  function followUpload(isSending: boolean) {
    clearTimeout(giveUp.current);
    setRecording(isSending);
  }

  return (
    <View style={styles.panel}>
      {showAudioButton && (
        <GlobalVolume isDisabled={isRecording} containerStyle={styles.sound} onPress={soundPress} />
      )}
      <MicSpeakWithStatusToast
        word={word}
        isSleep={false}
        wrapContainerStyle={{ marginBottom: 0 }}
        onPressCustomMic={() => !isRecording && onMicPressCustom?.()}
        onStatusRecordingChange={followRecording}
        onChangeLoadingSpeak={followUpload}
        onRecordingComplete={(result) => {
          setRecording(false);
          handleSend(result);
        }}
        onRecordingFail={() => setRecording(false)}
      />
      {showNextButton && (
        <View style={styles.next}>
          <NextButton isDisabled={isRecording} onPress={nextPress} />
        </View>
      )}
      {!isRecording && guide && (
        <WrapToast title="Ấn vào mic để trả lời" colorTextToast={colorTextToast} />
      )}
      {!isRecording && (
        <View style={styles.results}>
          {Object.entries(results).map(
            ([name, result]) => result && <Popup key={name} {...result} />,
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: ratioBelow189 ? ratioH(16) : ratioH(50),
  },
  sound: { position: 'absolute', left: ratioW(55) },
  next: { position: 'absolute', right: ratioW(33) },
  results: { position: 'absolute', top: -ratioW(50), pointerEvents: 'none' },
});
