/*
 * Lets the learner hear a phrase, record it and see the score. A take from the microphone panel
 * goes to `judge`, which sends it to the server and passes it to the practice hook. The hook's
 * verdict is then shown in the panel, while its latest take fills the score ring and colours the
 * text on the card. The hook also decides which button leads on.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalCircularProgress } from '#/components/score/GlobalCircularProgress';
import { Continue } from '#/components/steps/Continue';
import { SlowVolume } from '#/components/steps/GlobalVolume';
import { PracticeTitle } from '#/components/steps/PracticeTitle';
import { TapShield } from '#/components/TapShield';
import { SPEED } from '#/constants/media';
import { PassUnheard } from '#/features/lessons/lesson-base/PassUnheard';
import { MicSpeakPanel, type MicSpeakPanelHandle } from '#/media/speak-panel/MicSpeakPanel';
import { scoreOf } from '#/media/speak-panel/phrase-verdict';
import { usePhrasePractice } from '#/media/speak-panel/use-phrase-practice';
import type { SpeechCheckResult } from '#/media/speech/types';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { replaceNewlines } from '#/utils/texts';

import { pronouncePracticeResult, type PracticePhrase } from '../requests';
import { PhraseCard } from './PhraseCard';

interface Props {
  phrase: PracticePhrase;
  /**
   * Called by both the continue button and the skip button, so the parent can't tell a right take
   * from a skipped phrase.
   */
  onNext: () => void;
}

/**
 * One phrase of a set, which the learner hears and repeats. The button to the next phrase appears after a
 * right take, or after enough tries. A learner who can't be heard can skip the phrase.
 */
export function PronunciationTab({ phrase, onNext }: Props) {
  const { sentence_id, sentence_en = '', sentence_vi, sentence_audio, ipa } = phrase;
  // The cleaned text goes to the card and to the microphone panel, so the learner sees the same
  // words that the panel is given. Curly apostrophes become straight ones, so "it’s" turns into
  // "it's".
  const text = replaceNewlines(sentence_en).replaceAll('’', "'");

  const panel = useRef<MicSpeakPanelHandle>(null);
  const dispatch = useDispatch();
  // Held here and not in the panel, because recording also disables both playback buttons and the
  // continue button.
  const [isRecording, setRecording] = useState(false);
  const practice = usePhrasePractice(sentence_audio);
  // Undefined before the first take. The ring then gets no score and the card shows the plain
  // text.
  const { last } = practice;

  function judge(take: SpeechCheckResult) {
    // The server keeps only the last take. Thanks to `thing`, a newer take replaces one that hasn't been
    // sent yet.
    const result = { sentence_id, result: take };
    // `thing` is the id of the sentence, so a take replaces only a waiting one of the same phrase.
    dispatch(pronouncePracticeResult({ data: result, thing: sentence_id }));
    // `practice.judge` returns what the panel is to show, so it has to run for every take, not
    // only for right ones.
    panel.current?.handleShowCustomContent(practice.judge(take));
  }

  // The model can't be started during a recording, where the microphone could pick it up, nor if
  // the phrase has no audio.
  const isMute = isRecording || !sentence_audio;
  return (
    <View style={styles.tab}>
      <PracticeTitle text="Phát âm cụm sau" colors={ORANGE} />
      <GlobalCircularProgress
        isAlwayShowScore
        size={ratioW(120)}
        strokeWidth={ratioW(8)}
        fill={last && scoreOf(last)}
      />
      <PhraseCard
        text={text}
        ipa={ipa}
        meaning={sentence_vi}
        take={last}
        isMute={isMute}
        onReplay={() => practice.playModel()}
      />

      <MicSpeakPanel
        ref={panel}
        word={text}
        isRecording={isRecording}
        setRecording={setRecording}
        onMicPressCustom={practice.silence}
        handleSend={judge}
      >
        <SlowVolume isDisabled={isMute} onPress={() => practice.playModel(SPEED.speed75)} />
        {practice.mayGoOn ? (
          <Continue disable={isRecording} onPress={onNext} />
        ) : (
          <PassUnheard style={styles.besideTheMicrophone} onPress={onNext} />
        )}
      </MicSpeakPanel>

      {practice.players}
      <TapShield />
    </View>
  );
}

/**
 * Defined below the component, which is fine because it is read only when the component renders.
 */
const ORANGE = [CommonColors.orange1, CommonColors.orange3];

const styles = StyleSheet.create({
  tab: {
    flex: 1,
    alignItems: 'center',
    gap: ratioH(16),
    paddingTop: ratioH(20),
  },
  besideTheMicrophone: { alignSelf: 'center' },
});
