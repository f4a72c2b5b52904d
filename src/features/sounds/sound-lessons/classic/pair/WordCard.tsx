import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { Pressable } from '#/components/Pressable';
import { GlobalVolume } from '#/components/steps/GlobalVolume';
import type { Reaction } from '#/components/steps/reactions';
import { Text } from '#/components/Text';
import { RecordBar } from '#/features/lessons/word-lessons/steps/speak/RecordBar';
import type { IpaQuestion } from '#/features/sounds/pronunciation/course';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { SoundTake } from '../../take/use-sound-take';
import { IpaScoreCircle } from '../../widgets/IpaScoreCircle';
import { TextLookup } from '../../widgets/TextLookup';
import type { SaidWord } from './said-words';

interface Props {
  question: IpaQuestion;
  said?: SaidWord;
  isOpen: boolean;
  take: SoundTake<Reaction>;
  onOpen: () => void;
  onHear: () => void;
}

/** How long a card takes to open and to close, in milliseconds. */
const OPENING = 400;
const CLOSING = 250;

/** Scales a height with the screen's height, but keeps it large enough for the card's content. */
const tall = (n: number) => Math.max(ratioH(n), ratioW(n) * 0.93);

/**
 * The three states of a card: closed, open, and open with a score. The lists below contain its sizes in each
 * state, and the animation interpolates between them.
 */
const SIZES = [0, 1, 2];
const WIDTHS = [ratioW(263), ratioW(311), ratioW(311)];
const HEIGHTS = [tall(83), tall(282), tall(371)];
const SCORE_HEIGHTS = [0, 0, tall(124)];

/**
 * One word of a pair. The closed card shows the word and its score. On the open card, the learner can hear
 * and say the word.
 */
export function WordCard({ question, said, isOpen, take, onOpen, onHear }: Props) {
  const { word, check_ipa, word_pronoun, meaning_vn } = question.data ?? {};
  const { mic, isBusy } = take;

  const size = !isOpen ? 0 : said ? 2 : 1;
  const at = useSharedValue(0);
  useEffect(() => {
    at.set(withTiming(size, { duration: size ? OPENING : CLOSING }));
  }, [at, size]);
  const card = useAnimatedStyle(() => ({
    width: interpolate(at.get(), SIZES, WIDTHS),
    height: interpolate(at.get(), SIZES, HEIGHTS),
  }));
  const row = useAnimatedStyle(() => ({ opacity: interpolate(at.get(), SIZES, [1, 0, 0]) }));
  const page = useAnimatedStyle(() => ({ opacity: interpolate(at.get(), SIZES, [0, 1, 1]) }));
  const score = useAnimatedStyle(() => ({
    height: interpolate(at.get(), SIZES, SCORE_HEIGHTS),
    opacity: interpolate(at.get(), SIZES, [0, 0, 1]),
  }));

  // Only the open card has a record button, because the phone's hardware home key presses all record buttons
  // on the screen. A closing card keeps its button until the animation has ended.
  const [isPageDrawn, setPageDrawn] = useState(isOpen);
  if (isOpen && !isPageDrawn) setPageDrawn(true);
  useEffect(() => {
    if (isOpen) return undefined;
    const timer = setTimeout(setPageDrawn, CLOSING, false);
    return () => clearTimeout(timer);
  }, [isOpen]);

  const rowReach = useOutOfSight(isOpen);
  const pageReach = useOutOfSight(!isOpen);

  return (
    <Animated.View style={[styles.card, card]}>
      <Animated.View {...rowReach} style={[styles.row, row]}>
        <GlobalVolume isDisabled={isBusy} onPress={onHear} />
        <Pressable disabled={isBusy} style={styles.rest} onPress={onOpen}>
          <View style={styles.names}>
            <Text size={20} weight="semibold" style={styles.name}>
              {word}
            </Text>
            <Text size={14} style={styles.ipa}>
              {word_pronoun}
            </Text>
          </View>
          {said && (
            <IpaScoreCircle
              fill={said.shownScore}
              size={ratioW(51)}
              titleStyle={{ fontSize: ratioW(said.best > 99 ? 12 : 14) }}
            />
          )}
        </Pressable>
      </Animated.View>
      <Animated.View {...pageReach} style={[styles.page, page]}>
        {isPageDrawn && (
          <>
            <Animated.View style={[styles.score, score]}>
              {said && <IpaScoreCircle fill={said.shownScore} />}
            </Animated.View>
            <TextLookup
              word={word}
              check_ipa={check_ipa}
              letters={said?.letters}
              isFullWidth={false}
            />
            <Text size={14} style={styles.ipa}>
              {word_pronoun}
            </Text>
            <Text size={16} style={styles.meaning}>
              {meaning_vn}
            </Text>
            <RecordBar
              word={word}
              judge={mic.onRecordingComplete}
              onRecordingChange={mic.onStatusRecordingChange}
              onCheckingChange={mic.onChangeLoadingSpeak}
              isMarginBottom={false}
            >
              <GlobalVolume isDisabled={isBusy} containerStyle={styles.speaker} onPress={onHear} />
            </RecordBar>
          </>
        )}
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 14px ${CommonColors.shadow}`,
    overflow: 'hidden',
  },
  row: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: HEIGHTS[0],
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: ratioW(16),
  },
  rest: {
    flex: 1,
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: ratioW(16),
  },
  names: { flex: 1 },
  name: { color: CommonColors.gray1 },
  ipa: { color: CommonColors.gray4 },
  meaning: { color: CommonColors.gray1, textAlign: 'center' },
  page: { flex: 1, width: WIDTHS[1], alignItems: 'center', paddingVertical: ratioH(10) },
  score: { alignItems: 'center', overflow: 'hidden' },
  speaker: { position: 'absolute', left: ratioW(24) },
});
