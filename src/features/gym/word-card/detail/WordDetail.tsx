/*
 * Shows a spoken word with coloured letters, two sound buttons, a ring for the total score and a
 * table of its sounds. The route's data supplies both the scores and the recording: useWordVoices
 * turns them into the two play functions and the player elements, and letterRows turns the scores
 * and tips into table rows. The title gets the raw letter scores, while the ring and the rows work
 * with whole percentages.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { GlobalVolume } from '#/components/steps/GlobalVolume';
import { ScoredLetters } from '#/features/study/scored-steps/sentence/ScoredLetters';
import { spellingOf } from '#/features/study/scored-steps/take/word-record';
import { SoundTable } from '#/features/study/scored-steps/word-detail/SoundTable';
import { useWordVoices } from '#/features/study/scored-steps/word-detail/use-word-voices';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { CircularProgress } from '../CircularProgress';
import { LETTER_COLORS } from '../letter-colors';
import type { PractisedWord } from '../records';
import { letterRows } from './letter-rows';

/** The number of letters that fit beside the score at full size. Longer words are smaller. */
const LETTERS = 9;

/** A word that the learner has said, with the scores of its letters. */
export function WordDetail({ data }: { data: PractisedWord }) {
  // The param wraps the scored word in a data field of its own, next to the recording and the
  // dictionary part.
  const { data: word, audio_url, pronunciations } = data;
  // The hook returns its players as elements, which are rendered at the end of the screen. They
  // have to stay in the tree for the buttons to have something to play.
  const voices = useWordVoices(word, audio_url);
  const { paddingBottom } = useSafeAreaPadding();

  // The title shrinks in proportion to its length: 5 letters keep size 40, while 13 get 40 * 9 /
  // 13, about 27.7. An empty spelling also gives 40, as the division yields Infinity and the
  // minimum is 1. A missing total score counts as 0.
  return (
    <View style={[styles.screen, { paddingBottom }]}>
      <GlobalNewHeader
        iconLeft={<Icon name="x" color={CommonColors.black} />}
        labelLeft="Đóng"
        onPressLeft={leaveScreen}
      />
      <View style={styles.content}>
        <View style={styles.header}>
          <View style={styles.word}>
            <ScoredLetters
              accessibilityRole="header"
              size={40 * Math.min(1, LETTERS / spellingOf(word).length)}
              weight="bold"
              letters={word.letters}
              palette={LETTER_COLORS}
            />
            <View style={styles.buttons}>
              <GlobalVolume
                icon={drawing('volume')}
                containerStyle={styles.button}
                onPress={voices.playReference}
              />
              <GlobalVolume
                label="Nghe lại giọng của bạn"
                icon={drawing('headphones')}
                isDisabled={!audio_url}
                containerStyle={styles.button}
                onPress={voices.playTake}
              />
            </View>
          </View>
          <CircularProgress progress={Math.round((word.score ?? 0) * 100)} />
        </View>
        <SoundTable isLarge rows={letterRows(word, pronunciations?.guideIpa)} />
      </View>
      {voices.players}
    </View>
  );
}

const drawing = (name: IconName) => (
  <Icon name={name} size={ratioW(20)} color={CommonColors.theme1} />
);

/**
 * The feature's lazy import needs this default export. The bare component is exported by name as
 * well, so that it can be rendered with plain props.
 */
export default screen('DETAIL_WORD_SCREEN', WordDetail, ['data']);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { flex: 1, gap: ratioH(70), paddingTop: ratioH(16), paddingHorizontal: ratioW(16) },
  header: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  word: { flex: 1, gap: ratioW(12) },
  buttons: { flexDirection: 'row', gap: ratioW(12) },
  button: {
    width: ratioW(36),
    height: ratioW(36),
    borderRadius: ratioW(8),
    backgroundColor: CommonColors.theme3,
  },
});
