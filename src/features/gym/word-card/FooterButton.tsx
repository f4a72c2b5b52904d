/*
 * Lets a learner hear a word, record it, read a verdict and replay the recording.
 * `changeRecording` silences playback and tells the parent to ignore presses while recording;
 * `answer` then passes on the score, shows the toast and starts the replay. The spoken word and
 * the replay stop each other, so they don't overlap. The state lives in `Practice`, whose key is
 * made of the id and the word, so a change of either mounts it afresh.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import { showError } from '#/components/toasts/toast-facade';
import { handleCheckPermission } from '#/media/microphone/check-permission';
import { usePauseRules } from '#/media/players/pause-rules';
import { TrackedAudioPlayer } from '#/media/players/tracked-players';
import { MicSpeakWithStatusToast } from '#/media/record-buttons/mic-set';
import { useTakeProgress } from '#/media/speak-panel/use-take-progress';
import type { SpeechCheckResult } from '#/media/speech/types';
import { textToSpeech, useSpokenText } from '#/media/use-spoken-text';
import { micPermission } from '#/platform/microphone/mic-permission';
import { playSound, type PlayingSound } from '#/platform/playback/sound';
import { reportProblem } from '#/services/problems';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { DictionaryWord } from './records';
import { percentOf, verdict } from './verdict';

export interface FooterButtonProps {
  data: DictionaryWord;
  /** Called with each take's score, and with nothing when a new take begins. */
  setWords: (result?: SpeechCheckResult) => void;
  /**
   * Called with false when a recording starts and again when it ends, which folds the meanings.
   * This component does not call it with true.
   */
  setShow: (isShown: boolean) => void;
  /**
   * Called with true when a recording starts, and with false when it ends, when the word changes and on
   * unmount. In between, the card and the clip should ignore presses.
   */
  setDisableAction: (isDisabled: boolean) => void;
  /**
   * Only part of the key. Without it, a change of the word's text alone causes the reset.
   */
  idWord?: number;
}

/** Fades out the card's text where it scrolls under the buttons. */
const BACKDROP = ['rgba(255, 255, 255, 0)', CommonColors.white];

const CUE_VOLUME = 0.5;

/** The buttons to hear a word, to say it, and to replay the learner's take. A new word resets them. */
export const FooterButton = (props: FooterButtonProps) => (
  <Practice key={`${props.idWord} ${props.data.word}`} {...props} />
);

function Practice({ data, setWords, setShow, setDisableAction }: FooterButtonProps) {
  const { word = '', audio } = data;
  const toast = useRef<GlobalSmallToastHandle>(null);
  // Counts the recordings started for this word. It is a ref because nothing rendered depends on
  // it.
  const takes = useRef(0);
  // The sound that marks the end of a recording, kept so that it can be stopped early.
  const cue = useRef<PlayingSound>(undefined);
  const [isBusy, setBusy] = useState(false);
  // The address of the last scored take. While it is missing, the replay button is disabled and no
  // player is mounted.
  const [take, setTake] = useState<string>();
  const [isReplaying, setReplaying] = useState(false);
  const voice = useSpokenText(textToSpeech());
  // The callback ends a running replay, and the flag keeps `answer` from starting one on its own.
  const isSilent = usePauseRules(() => setReplaying(false));
  const { followRecording, followUpload } = useTakeProgress(setBusy);

  // Asks for the microphone permission early, so that the first press records at once.
  useEffect(() => {
    handleCheckPermission(micPermission, false).catch((error) =>
      reportProblem('microphone', error),
    );
  }, []);

  // As an effect event it calls the current `setDisableAction`, although the effect below is set
  // up only once.
  const leave = useEffectEvent(() => {
    cue.current?.stop();
    setDisableAction(false);
  });
  // Runs only as a cleanup. If the word changes in the middle of a recording, the parent would
  // otherwise go on ignoring presses.
  useEffect(() => () => leave(), []);

  function beSilent() {
    voice.stop();
    setReplaying(false);
  }

  function sayWord() {
    // A press while the word is being spoken is ignored and doesn't restart it.
    if (voice.spoken !== undefined) return;
    setReplaying(false);
    voice.say(word, audio);
  }

  // Stops the model voice first. If the take is already playing, the state doesn't change and it
  // plays on.
  function replay() {
    voice.stop();
    setReplaying(true);
  }

  function changeRecording(isOn: boolean) {
    followRecording(isOn);
    beSilent();
    setShow(false);
    setDisableAction(isOn);
    // Stops the end sound of the former take, which could otherwise run into a recording started
    // soon after it.
    cue.current?.stop();
    if (!isOn) {
      cue.current = playSound(Sounds.end_record, { volume: CUE_VOLUME });
      return;
    }
    // Counts at the start, so a take that gets no score counts too: if the first one fails, the
    // second has `takes` at 2 and isn't judged as a first try.
    takes.current += 1;
    setWords();
    toast.current?.handleHide();
  }

  // Setting the take and the replay flag together mounts the player with the new recording. The
  // former player is already gone, because `changeRecording` cleared the flag. A result without
  // `audio_url` plays nothing, even with the flag set.
  function answer(result: SpeechCheckResult) {
    setBusy(false);
    setWords(result);
    const { text, icon } = verdict(percentOf(result), takes.current === 1);
    toast.current?.handleShow(text, icon);
    setTake(result.audio_url);
    setReplaying(!isSilent);
  }

  return (
    <View style={styles.row}>
      <Gradient angle={180} colors={BACKDROP} locations={[0, 0.1]} style={styles.backdrop} />
      <GlobalSmallToast
        ref={toast}
        typeToast={3}
        wrapStyle={styles.toast}
        titleStyle={styles.toastText}
      />
      <SideButton label="Nghe mẫu" icon="volume" isDisabled={isBusy} onPress={sayWord} />
      <MicSpeakWithStatusToast
        word={word}
        isSleep={false}
        wrapContainerStyle={styles.mic}
        onStatusRecordingChange={changeRecording}
        onChangeLoadingSpeak={followUpload}
        onRecordingComplete={answer}
      />
      <SideButton
        label="Nghe lại giọng của bạn"
        icon="headphones"
        isDisabled={isBusy || !take}
        onPress={replay}
      />
      {voice.player}
      {isReplaying && !!take && (
        <TrackedAudioPlayer
          source={{ uri: take }}
          onEnd={() => setReplaying(false)}
          onPlaybackRefused={() => setReplaying(false)}
          onError={() => {
            // Only a playback error is reported to the learner; a refused playback just ends the
            // replay.
            showError({});
            setReplaying(false);
          }}
        />
      )}
    </View>
  );
}

interface SideButtonProps {
  label: string;
  icon: 'volume' | 'headphones';
  isDisabled: boolean;
  onPress: () => void;
}

const SideButton = ({ label, icon, isDisabled, onPress }: SideButtonProps) => (
  <Pressable label={label} hitSlop={10} disabled={isDisabled} onPress={onPress}>
    <Icon
      name={icon}
      size={ratioW(36)}
      color={isDisabled ? CommonColors.theme3 : CommonColors.theme1}
    />
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(32),
  },
  backdrop: { position: 'absolute', top: -ratioW(24), bottom: -ratioH(120), left: 0, right: 0 },
  mic: { marginBottom: 0 },
  toast: { position: 'absolute', left: 0, right: 0, bottom: '100%', marginBottom: ratioW(61) },
  toastText: { fontSize: ratioW(15) },
});
