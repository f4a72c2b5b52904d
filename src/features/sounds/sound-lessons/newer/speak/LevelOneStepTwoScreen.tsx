import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { PassUnheard } from '#/features/lessons/lesson-base/PassUnheard';
import { soundOf } from '#/features/sounds/pronunciation/course';
import type { SoundPair } from '#/features/sounds/pronunciation/newer-course';
import { useTimers } from '#/hooks/timers';
import { usePauseRules } from '#/media/players/pause-rules';
import type { ScoredWord } from '#/media/speech/types';
import { CommonSize } from '#/theme/sizes';

import { lastLetterScore } from '../../take/score';
import { useSoundTake } from '../../take/use-sound-take';
import { opensWay } from '../../take/way-on';
import { useFinishItem, type IpaLearnStep } from '../lesson/step';
import type { AlertScoreIpaHandle } from './AlertScoreIpa';
import { WAY_ON } from './LevelTwoScreen';
import { SideSwipe } from './SideSwipe';
import { SoundTabs } from './SoundTabs';
import { SpeakComponent } from './SpeakComponent';
import { SpeakFooter } from './SpeakFooter';

/**
 * How long it takes to slide from one word to the other, and how long after that the word's recording plays,
 * in milliseconds.
 */
const SLIDE = 400;
const VOICE_AFTER = 500;

interface Said {
  takes: number;
  /** Whether the word has been said well or often enough to go on. */
  isDone: boolean;
  recording?: string;
  /** The scored letters of the last take in which anything was recognised. */
  letters?: readonly ScoredWord[];
}

const UNSAID: Said = { takes: 0, isDone: false };

/**
 * A step with two words to say, one for each sound of a pair. They are side by side, and only one is in
 * view.
 */
export function LevelOneStepTwoScreen(step: IpaLearnStep<SoundPair>) {
  const { description, questions = [] } = step.content;
  const [active, setActive] = useState(0);
  const [isSliding, setSliding] = useState(false);
  const [said, setSaid] = useState([UNSAID, UNSAID]);
  const [isPlaying, setPlaying] = useState(false);
  const alert = useRef<AlertScoreIpaHandle>(null);
  /** Cancels the model recording that plays shortly after a word has come into view. */
  const firstVoice = useRef(() => {});
  const after = useTimers();
  const finish = useFinishItem(step);

  const word = questions[active] ?? {};
  const now = said[active] ?? UNSAID;
  const keep = (next: Said) => setSaid(said.map((each, pane) => (pane === active ? next : each)));

  const take = useSoundTake({
    onStart() {
      firstVoice.current();
      setPlaying(false);
      alert.current?.handleHide();
      keep({ ...now, recording: undefined });
    },
    onScored({ result, audio_url }) {
      const score = lastLetterScore(result, soundOf(word.check_ipa));
      const takes = now.takes + 1;
      keep({
        takes,
        isDone: now.isDone || opensWay(score, takes, WAY_ON),
        recording: audio_url,
        letters: result?.length ? result : now.letters,
      });
      alert.current?.handleShow({ score, countSpeak: takes });
    },
  });

  function hear(isAskedFor: boolean) {
    const { play, playByItself } = take.voices;
    firstVoice.current();
    setPlaying(true);
    (isAskedFor ? play : playByItself)(word.audio, () => setPlaying(false));
  }

  function replay() {
    firstVoice.current();
    setPlaying(false);
    take.voices.play(now.recording);
  }

  const isHeld = usePauseRules(() => setPlaying(false));
  const sayFirst = useEffectEvent(() => {
    if (!isHeld) hear(false);
  });
  useEffect(() => {
    firstVoice.current = after(VOICE_AFTER, () => sayFirst());
    return firstVoice.current;
  }, [active, after]);

  const slide = useSharedValue(0);
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateX: -slide.get() * CommonSize.srcWidth }],
  }));

  function turnTo(pane: number) {
    if (take.isBusy || isSliding || pane === active) return;
    firstVoice.current();
    take.voices.stop();
    setPlaying(false);
    alert.current?.handleHide();
    setSliding(true);
    slide.set(withTiming(pane, { duration: SLIDE, reduceMotion: ReduceMotion.Never }));
    after(SLIDE, () => {
      setSliding(false);
      setActive(pane);
    });
  }

  const nextOfPane = () => (active === 0 ? turnTo(1) : finish());
  const mayGoOn = active === 0 ? now.isDone : said.every(({ isDone }) => isDone);

  return (
    <View style={styles.step}>
      <SoundTabs
        sounds={questions.map(({ check_ipa }) => check_ipa ?? '')}
        active={active}
        done={said.map(({ isDone }) => isDone)}
        slide={slide}
        isDisabled={take.isBusy}
        onPress={turnTo}
      />
      <SideSwipe onSwipe={(way) => turnTo(way === 'right' ? 1 : 0)}>
        <Animated.View style={[styles.panes, sliding]}>
          {questions.map((question, pane) => (
            <SpeakComponent
              key={pane}
              data={question}
              question={description}
              letters={said[pane]?.letters}
              isShown={pane === active}
              isPlaying={isPlaying && pane === active}
              isDisable={take.isBusy}
              onHear={() => hear(true)}
            />
          ))}
        </Animated.View>
      </SideSwipe>
      <SpeakFooter
        alert={alert}
        word={word.word_en}
        take={take}
        isHeld={isSliding}
        onReplay={now.recording ? replay : undefined}
        onNext={mayGoOn ? nextOfPane : undefined}
      />
      <PassUnheard onPress={() => finish()} />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch' },
  // Makes the row as wide as both words. On Android, the second word couldn't be scrolled if it were outside
  // the row.
  panes: { flex: 1, flexDirection: 'row', width: 2 * CommonSize.srcWidth },
});
