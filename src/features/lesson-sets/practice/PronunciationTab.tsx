import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GradientText } from '#/components/graphics/GradientText';
import { Icon } from '#/components/graphics/Icon';
import { GlobalCircularProgress } from '#/components/score/GlobalCircularProgress';
import { Continue } from '#/components/steps/Continue';
import { GlobalVolume } from '#/components/steps/GlobalVolume';
import { SPEED } from '#/constants/media';
import { usePauseRules } from '#/media/players/pause-rules';
import { TrackedAudioPlayer } from '#/media/players/tracked-players';
import { MicSpeakPanel, type MicSpeakPanelHandle } from '#/media/speak-panel/MicSpeakPanel';
import type { SpeechCheckResult } from '#/media/speech/types';
import { useModelVoice } from '#/media/use-model-voice';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { replaceNewlines } from '#/utils/texts';

import { pronouncePracticeResult, type PracticePhrase } from '../store/actions';
import { PhraseCard } from './PhraseCard';
import { RightSound } from './RightSound';
import { isRight, mayGoOn, scoreOf, verdictOn } from './verdict';

interface Props {
  phrase: PracticePhrase;
  onNext: () => void;
}

/** One phrase of a set, to be heard and said until it is right. */
export function PronunciationTab({ phrase, onNext }: Props) {
  const { sentence_id, sentence_en = '', sentence_audio, ipa } = phrase;
  const text = replaceNewlines(sentence_en).replaceAll('’', "'");

  const panel = useRef<MicSpeakPanelHandle>(null);
  const [postResult] = useRequest(pronouncePracticeResult);
  const [isRecording, setRecording] = useState(false);
  const [takes, setTakes] = useState<SpeechCheckResult[]>([]);
  const last = takes.at(-1);

  const model = useModelVoice(sentence_audio);
  /** The take that is being answered: it is played back, and a right one is praised. */
  const [answered, setAnswered] = useState<SpeechCheckResult>();
  const endAnswer = () => setAnswered(undefined);
  const isHeld = usePauseRules(endAnswer);

  const introduce = useEffectEvent(() => {
    if (!isHeld) model.playByItself();
  });
  useEffect(() => introduce(), []);

  function replay(speed?: number) {
    endAnswer();
    model.play(speed);
  }

  function silence() {
    endAnswer();
    model.stop();
  }

  function judge(take: SpeechCheckResult) {
    const all = [...takes, take];
    setTakes(all);
    postResult({ data: { sentence_id, result: take } });
    panel.current?.handleShowCustomContent(verdictOn(scoreOf(take), all.length).bubble);
    if (!isHeld) setAnswered(take);
  }

  const isMute = isRecording || !sentence_audio;
  return (
    <View style={styles.tab}>
      <View style={styles.title}>
        <Icon name="mic" size={ratioW(20)} color={CommonColors.orange3} />
        <GradientText
          accessibilityRole="header"
          colors={ORANGE}
          size={16}
          weight="bold"
          style={styles.capitals}
        >
          Phát âm cụm sau
        </GradientText>
      </View>
      <GlobalCircularProgress
        isAlwayShowScore
        size={ratioW(120)}
        strokeWidth={ratioW(8)}
        fill={last && scoreOf(last)}
      />
      <PhraseCard text={text} ipa={ipa} take={last} isMute={isMute} onReplay={() => replay()} />

      <MicSpeakPanel
        ref={panel}
        word={text}
        isRecording={isRecording}
        setRecording={setRecording}
        onMicPressCustom={silence}
        handleSend={judge}
      >
        <GlobalVolume
          label="Nghe chậm"
          icon={<Icon name="snail" size={ratioW(24)} color={CommonColors.blue1} />}
          isDisabled={isMute}
          containerStyle={styles.slow}
          onPress={() => replay(SPEED.speed75)}
        />
        {mayGoOn(takes) && <Continue disable={isRecording} onPress={onNext} />}
      </MicSpeakPanel>

      {model.player}
      {answered && isRight(scoreOf(answered)) && <RightSound />}
      {!!answered?.audio_url && <TrackedAudioPlayer source={{ uri: answered.audio_url }} />}
    </View>
  );
}

const ORANGE = [CommonColors.orange1, CommonColors.orange3];

const styles = StyleSheet.create({
  // The second click of a double click on "Tiếp tục" would mark a word of the next phrase.
  tab: {
    flex: 1,
    alignItems: 'center',
    gap: ratioH(16),
    paddingTop: ratioH(20),
    userSelect: 'none',
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  capitals: { textTransform: 'uppercase' },
  slow: { position: 'absolute', left: ratioW(24) },
});
