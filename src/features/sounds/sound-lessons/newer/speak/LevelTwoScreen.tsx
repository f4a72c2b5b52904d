/*
 * Takes the learner through repeated takes of one word. `useSoundTake` reports the start and the
 * score of each take, and the handlers keep the outcome in `said`, from which the Next button, the
 * replay button, the coloured letters and the cards of failed words all follow. The video and the
 * voices share the loudspeaker: the handlers pause the video before they play a voice, and the
 * video stops the voices when it starts.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { PASS_SCORE } from '#/components/score/score-band';
import { Text } from '#/components/Text';
import { PassUnheard } from '#/features/lessons/lesson-base/PassUnheard';
import { soundOf } from '#/features/sounds/pronunciation/course';
import type { SoundPronunciation } from '#/features/sounds/pronunciation/newer-course';
import { LessonVideoView, type VideoViewHandle } from '#/media/players/LessonVideoView';
import { usePauseRules } from '#/media/players/pause-rules';
import type { ScoredWord } from '#/media/speech/types';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { meanSoundScore } from '../../take/score';
import { useSoundTake } from '../../take/use-sound-take';
import { opensWay } from '../../take/way-on';
import { useFinishItem, type IpaLearnStep } from '../lesson/step';
import type { AlertScoreIpaHandle } from './AlertScoreIpa';
import { failedWords } from './failed-words';
import { ListWordFail } from './ListWordFail';
import { SpeakFooter } from './SpeakFooter';
import { SpokenWord } from './SpokenWord';

/**
 * The scores with which the learner can go on, for `opensWay`: a passing score at the first take, any score
 * at later ones.
 */
export const WAY_ON = [PASS_SCORE, 0];

/**
 * What is known from the takes so far. Each scored take replaces the whole object, so a field that
 * has to outlast a take is carried over by hand.
 */
interface Said {
  takes: number;
  /**
   * Stays true once it is set, so a worse take later on doesn't remove the Next button.
   */
  canGoOn: boolean;
  /** The score of the last take. */
  score?: number;
  /**
   * Unset from the start of a take until its score arrives, which hides the replay button in the
   * meantime.
   */
  recording?: string;
  failed: readonly ScoredWord[];
  /** The scored letters of the last take in which anything was recognised. */
  letters?: readonly ScoredWord[];
}

/**
 * A step in which the learner says a word with the sound under study. The sound counts wherever it occurs in
 * what was said.
 */
export function LevelTwoScreen(step: IpaLearnStep<SoundPronunciation>) {
  const { content } = step;
  const sound = soundOf(content.check_ipa);
  const [said, setSaid] = useState<Said>({ takes: 0, canGoOn: false, failed: [] });
  const [isPlaying, setPlaying] = useState(false);
  const video = useRef<VideoViewHandle>(null);
  const alert = useRef<AlertScoreIpaHandle>(null);
  const finish = useFinishItem(step);
  usePauseRules(() => setPlaying(false));

  // Pauses the video, if there is one, and turns off the highlight of the speaker button. It
  // doesn't stop a voice that plays through `take.voices`.
  function silence() {
    video.current?.handleChangePause(true);
    setPlaying(false);
  }

  const take = useSoundTake({
    onStart() {
      silence();
      alert.current?.handleHide();
      // Drops only the recording. The letters and failed words of the take before stay in view
      // while the learner tries again.
      setSaid({ ...said, recording: undefined });
    },
    onScored({ result, audio_url }) {
      const score = meanSoundScore(result, sound);
      const takes = said.takes + 1;
      // A take that passes as a whole lists no failed words, even if the sound fell short in one
      // of them. A take without a score counts as not passed.
      const hasPassed = score !== undefined && score >= PASS_SCORE;
      setSaid({
        takes,
        canGoOn: said.canGoOn || opensWay(score, takes, WAY_ON),
        score,
        recording: audio_url,
        failed: hasPassed ? [] : failedWords(result, sound),
        letters: result?.length ? result : said.letters,
      });
      // Uses the local `takes`, because `said` still holds the old count until the next render.
      alert.current?.handleShow({ score, countSpeak: takes });
    },
  });

  // `silence` has to come first: it sets `isPlaying` to false, and in the reverse order that would
  // undo the highlight.
  function handlePressVolumn() {
    silence();
    setPlaying(true);
    take.voices.play(content.audio, () => setPlaying(false));
  }

  // Leaves the speaker button without its highlight, which stands for the model recording and not
  // for the learner's own.
  function replay() {
    silence();
    take.voices.play(said.recording);
  }

  return (
    <View style={styles.step}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        {!!content.video_url && (
          <LessonVideoView
            ref={video}
            source={{ uri: content.video_url }}
            autoPlay
            isDisablePlay={take.isBusy}
            style={styles.video}
            onChangePause={(isPaused) => {
              // Only a start of the video cuts off the voices. If pauses went on from here, one
              // reported after `silence()` could stop the very recording the learner has just
              // asked for.
              if (isPaused) return;
              take.voices.stop();
              setPlaying(false);
            }}
          />
        )}
        <Text size={12} style={styles.description}>
          {content.description}
        </Text>
        <SpokenWord
          word={content}
          letters={said.letters}
          isZeroRed
          isPlaying={isPlaying}
          isDisabled={take.isBusy}
          onHear={handlePressVolumn}
        />
        {said.failed.length > 0 && (
          <ListWordFail words={said.failed} sound={sound} tip={content.improve_instruction} />
        )}
      </ScrollView>
      <SpeakFooter
        alert={alert}
        word={content.word_en}
        take={take}
        onReplay={said.recording ? replay : undefined}
        onNext={
          said.canGoOn
            ? () => finish({ audio_url: said.recording, score: said.score ?? 0 })
            : undefined
        }
      />
      <PassUnheard onPress={() => finish({ score: 0 })} />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch' },
  content: { alignItems: 'center', paddingBottom: ratioW(24) },
  video: { width: '100%', height: ratioW(210), backgroundColor: CommonColors.gray3 },
  description: {
    marginTop: ratioW(24),
    marginBottom: ratioW(16),
    paddingHorizontal: ratioW(16),
    textAlign: 'center',
    color: '#455A64',
  },
});
