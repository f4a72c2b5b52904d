import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { playAudio } from '#/media/global-audio';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { OnboardingChoice } from '../records';
import { answerStyles } from './answer-styles';
import { AnswerList } from './AnswerList';

interface Props {
  data: readonly OnboardingChoice[];
  /** The number of answers that must be ticked. By default, at least one. */
  wanted?: number;
  onToggle?: (isTicked: boolean) => void;
  /** Called with the codes of the ticked answers, in the order of the list and joined by ",". */
  onNext?: (codes: string) => void;
}

/** A multiple-choice question, with a button that continues. */
export function TickList({ data, wanted, onToggle, onNext }: Props) {
  const [ticked, setTicked] = useState<readonly number[]>([]);
  const isFull = ticked.length === wanted;
  const isReady = wanted === undefined ? ticked.length > 0 : isFull;

  const toggle = (index: number) => {
    const isTicked = ticked.includes(index);
    onToggle?.(!isTicked);
    setTicked(isTicked ? ticked.filter((other) => other !== index) : [...ticked, index]);
  };

  const goOn = () => {
    const codes = data.filter((_, index) => ticked.includes(index));
    onNext?.(codes.map(({ submit_answer }) => submit_answer).join(','));
    playAudio(Sounds.next_audio);
  };

  return (
    <AnswerList
      footer={
        <GlobalButton
          isLinear
          text={isReady || wanted === undefined ? 'Tiếp tục' : `${ticked.length}/${wanted}`}
          disabled={!isReady}
          containerStyle={styles.button}
          onPress={goOn}
        />
      }
    >
      {data.map(({ answer }, index) => {
        const isTicked = ticked.includes(index);
        const isLocked = isFull && !isTicked;
        return (
          <Pressable
            key={index}
            role="checkbox"
            checked={isTicked}
            disabled={isLocked}
            style={[answerStyles.box, styles.row, isTicked && answerStyles.chosen]}
            onPress={() => toggle(index)}
          >
            <View style={[styles.box, isTicked && styles.tickedBox]}>
              {isTicked && (
                <Icon name="check" size={ratioW(16)} strokeWidth={3} color={CommonColors.white} />
              )}
            </View>
            <Text
              size={16}
              weight="semibold"
              style={[answerStyles.label, isLocked && styles.locked]}
            >
              {answer}
            </Text>
          </Pressable>
        );
      })}
    </AnswerList>
  );
}

const styles = StyleSheet.create({
  row: { gap: ratioW(12) },
  box: {
    width: ratioW(24),
    height: ratioW(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: ratioW(6),
    borderColor: CommonColors.B_W,
    backgroundColor: CommonColors.white,
  },
  tickedBox: { borderColor: CommonColors.jade_green, backgroundColor: CommonColors.jade_green },
  locked: { color: 'rgba(217, 217, 217, 1)' },
  button: { alignSelf: 'center', marginTop: ratioH(8), marginBottom: ratioH(44) },
});
