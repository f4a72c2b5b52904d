import { useState } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { TappableWord } from '#/components/markup/TappableWord';
import { useWordTranslation } from '#/components/markup/use-word-translation';
import { useIntoSight } from '#/components/steps/into-sight';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { slotRuns, wordsAround, type Slot } from './line';
import { LINE_FACE, SlotRun } from './SlotRun';
import { lettersOf } from './spelling';
import { useJudging, type JudgingProps } from './use-judging';

export interface HighLightTextInputProps extends JudgingProps {
  /**
   * The word to spell, and the texts before and after it. A later change of `word` has no effect, so every
   * exercise must mount its own view.
   */
  data?: { word?: string; textBegin?: string; textAfter?: string };
  styleContainer?: StyleProp<ViewStyle>;
}

const VERDICT_COLORS = { right: CommonColors.green, wrong: '#D83232' };

/**
 * A word to spell, as a line of slots. It can stand alone, or in a sentence whose words show their
 * translation when they are pressed.
 *
 * The parent component collects what the learner types or says, with the help of `useLetterInput`. This view
 * judges each try and plays a sound for the verdict. After a wrong try it gives hints, and after the third
 * it reveals the word.
 */
export function HighLightTextInput({
  data = { word: '' },
  styleContainer,
  ...judging
}: HighLightTextInputProps) {
  const [word] = useState(() => (data.word === undefined ? undefined : lettersOf(data.word)));
  const { hints, verdict } = useJudging(word, judging);
  const { ask, selected, bubble } = useWordTranslation();

  const { inputArray = [], isRandomInit = true } = judging;
  const lastRun = useIntoSight(inputArray.length);
  const runs = slotRuns(word ?? [], inputArray, hints);
  const { before, opening, closing, after } = wordsAround(
    data.textBegin ?? '',
    data.textAfter ?? '',
  );

  function colorOf({ isTyped }: Slot) {
    if (verdict) return VERDICT_COLORS[verdict];
    if (!isTyped) return CommonColors.B_W;
    return isRandomInit ? CommonColors.gray1 : CommonColors.jade_green;
  }

  const drawWords = (words: string[]) =>
    words.map((text, index) => (
      <TappableWord
        key={`${index} ${text}`}
        text={text}
        isLast={index === words.length - 1}
        isSelected={text === selected}
        style={styles.text}
        onPress={ask}
      />
    ));

  return (
    <View style={[styles.line, styleContainer]}>
      {drawWords(before)}
      {runs.map((run, index) => (
        <View key={index} ref={index === runs.length - 1 ? lastRun : undefined} style={styles.run}>
          {index === 0 && opening !== '' && <Text style={styles.text}>{opening}</Text>}
          <SlotRun slots={run} colorOf={colorOf} />
          {index === runs.length - 1 && closing !== '' && (
            <Text style={styles.text}>{closing}</Text>
          )}
        </View>
      ))}
      {drawWords(after)}
      {bubble}
    </View>
  );
}

export const HighLightTextCustom = (props: Omit<HighLightTextInputProps, 'isGuideFull'>) => (
  <HighLightTextInput {...props} isGuideFull={false} />
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    marginTop: Platform.OS === 'android' ? ratioW(50) : 0,
  },
  run: { flexDirection: 'row' },
  text: { ...LINE_FACE, color: CommonColors.shadowText },
});
