import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { scheduleOnUI } from 'react-native-worklets';

import { ComputeWordLayout } from './ComputeWordLayout';
import { Lines, type AnswerLines } from './Lines';
import { sendLastBack } from './moves';
import { Placeholder, type PlaceholderProps } from './Placeholder';
import type { WordBankProps } from './props';
import { RemoveKey } from './RemoveKey';
import { SortableWord } from './SortableWord';
import { useWordBank } from './use-word-bank';
import { WordContext } from './Word';
import { WordChip } from './WordChip';
import { WordField } from './WordField';

const JUSTIFY = { left: 'flex-start', center: 'center', right: 'flex-end' } as const;

const plainLines = (lines: AnswerLines) => <Lines {...lines} />;
const plainPlaceholder = (slot: PlaceholderProps) => <Placeholder {...slot} />;

/**
 * The word bank for one list of words. It first measures the words, and then lets the learner build the
 * answer.
 */
export function WordBank(props: WordBankProps) {
  const {
    sizes: { wordHeight, wordGap },
    wordOrderTop = 0,
    wordBankAlignment,
    wordStyle,
    fontSizeAnswer,
    renderWord,
    extraData,
    renderLines = plainLines,
    renderPlaceholder = plainPlaceholder,
  } = props;
  const { layout, words, isLocked, isReview, measure, measureAgain } = useWordBank(props);

  const chips = words.map(({ text, isRight }, index) => (
    <WordContext key={index} value={{ text, wordHeight, wordGap }}>
      {renderWord ? (
        renderWord({ text, isRight, extraData })
      ) : (
        <WordChip isRight={isRight} wordStyle={wordStyle} fontSizeAnswer={fontSizeAnswer} />
      )}
    </WordContext>
  ));
  const removeKey = !isReview && (
    <RemoveKey
      key="remove"
      wordHeight={wordHeight}
      wordGap={wordGap}
      isDisable={isLocked}
      onPress={() => layout && scheduleOnUI(sendLastBack, layout.bank)}
    />
  );

  if (!layout) {
    return (
      <ComputeWordLayout justifyContent={JUSTIFY[wordBankAlignment]} onMeasure={measure}>
        {removeKey ? [...chips, removeKey] : chips}
      </ComputeWordLayout>
    );
  }

  const { bank, wordStyles } = layout;
  const { fontSize } = StyleSheet.flatten([wordStyle, fontSizeAnswer]) ?? {};
  const keyPlace = bank.offsets[words.length];
  return (
    <WordField
      layout={layout}
      onResize={measureAgain}
      renderLines={renderLines}
      slots={
        <>
          {words.map(({ text }, index) => (
            <Fragment key={index}>
              {renderPlaceholder?.({ style: wordStyles[index], text, fontSize })}
            </Fragment>
          ))}
          {keyPlace && (
            <View style={[styles.key, { left: keyPlace.originalX, top: keyPlace.originalY }]}>
              {removeKey}
            </View>
          )}
        </>
      }
    >
      {words.map((word, index) => (
        <SortableWord
          key={index}
          bank={bank}
          index={index}
          wordOrderTop={wordOrderTop}
          isDisable={isLocked}
          label={labelOf(word)}
        >
          {chips[index]}
        </SortableWord>
      ))}
    </WordField>
  );
}

/**
 * A word's name for screen readers. It includes the word's position and result, which are otherwise only
 * visible.
 */
function labelOf({ text, order, isRight }: { text: string; order: number; isRight?: boolean }) {
  const position = order < 0 ? '' : `, từ thứ ${order + 1} trong câu`;
  const result = isRight === undefined ? '' : `: ${isRight ? 'đúng' : 'sai'}`;
  return text + position + result;
}

const styles = StyleSheet.create({ key: { position: 'absolute' } });
