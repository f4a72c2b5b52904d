/*
 * Draws a small tree: a question card at the top, and lines that lead down from it to the cards
 * with possible answers. Everything comes from `data` and there is no state, so the only action is
 * the button that tracks the press and ends the step. The lines are plain views whose measures in
 * the styles fit the cards' widths and gaps, so a change to one of them affects the others.
 */
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { StepFrame } from '#/components/steps/StepFrame';
import { Text } from '#/components/Text';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { WrapUpData } from '../../content';
import { useTrackedStep } from '../../use-tracked-step';
import { Foot } from '../Foot';

/** The number of answers in a full row. */
const IN_A_ROW = 3;

/**
 * The knob marks where the stem leaves the card. It is 24 high and placed 16 below the edge, so 8
 * of it overlap the card.
 */
const WrapUpBodyQuestion = ({ title }: { title?: string }) => (
  <View style={[styles.card, styles.question]}>
    <Text size={16} weight="semibold" style={styles.cardText}>
      {title}
    </Text>
    <View style={styles.knob} />
  </View>
);

/**
 * The plus sits on the upper edge, with 10 of its 24 above the card. It is positioned absolutely
 * and takes up no space, so the list's top margin of 10 makes the room for it.
 */
const BodyContent = ({ content }: { content?: string }) => (
  <View style={[styles.card, styles.answer]}>
    <Text size={12} weight="semibold" style={styles.cardText}>
      {content}
    </Text>
    <View style={styles.plus}>
      <Icon name="plus" size={ratioW(16)} strokeWidth={3} color={CommonColors.white} />
    </View>
  </View>
);

type Props = Pick<StudyStepProps<WrapUpData>, 'data' | 'onNext'>;

/** Sums up what was learnt: a question, and how it can be answered. */
export function WrapUpComponent({ data: { data }, onNext }: Props) {
  const track = useTrackedStep('wrap_up_all');
  // Without answers, the question and its stem are still drawn, with no branches or cards below.
  const { answers = [] } = data;

  function goOn() {
    track('continue');
    onNext();
  }

  // Only the first row gets branches. Five answers give three branches, three cards below them,
  // and two more cards that wrap into a second row without lines.
  return (
    <StepFrame
      footer={
        <Foot>
          <GlobalButton isLinear text="Tiếp tục" containerStyle={styles.button} onPress={goOn} />
        </Foot>
      }
    >
      <View style={styles.page}>
        <Text size={20} weight="semibold" style={styles.sentence}>
          {data.sentence_en}
        </Text>
        <Text size={16} style={styles.meaning}>
          {data.sentence_vi}
        </Text>
        <WrapUpBodyQuestion title={data.text} />
        <View style={styles.stem} />
        <View style={styles.branches}>
          {answers.slice(0, IN_A_ROW).map((_, place) => (
            <View key={place} style={styles.branch} />
          ))}
        </View>
        <View style={styles.answers}>
          {answers.map(({ answer }, place) => (
            <BodyContent key={place} content={answer} />
          ))}
        </View>
      </View>
    </StepFrame>
  );
}

/**
 * Shared by the vertical lines. `stem` and `branch` add only their heights.
 */
const LINE = { width: ratioW(2), backgroundColor: CommonColors.text5 };

/**
 * Three cards of 111 take 333 of the list's 351, which leaves two gaps of 9, and a fourth card
 * wraps. The middles of the outer cards are 351 - 111 = 240 apart, which the 241 of `branches`
 * follows. `zIndex` lifts the question above the stem, which is drawn later and would otherwise
 * cover the knob. The knob hides the first 16 of the stem's 32.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingTop: ratioW(48), paddingBottom: ratioW(50) },
  sentence: { maxWidth: '90%', textAlign: 'center' },
  meaning: { maxWidth: '90%', marginTop: ratioW(17), textAlign: 'center' },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: ratioW(30),
    borderRadius: ratioW(24),
  },
  cardText: { maxWidth: '80%', textAlign: 'center' },
  question: {
    zIndex: 1,
    width: ratioW(327),
    minHeight: ratioW(114),
    marginTop: ratioW(30),
    backgroundColor: '#FFF3E0',
    boxShadow: `0 ${ratioW(4)}px 0 #FFA8004D`,
  },
  knob: {
    position: 'absolute',
    bottom: ratioW(-16),
    width: ratioW(24),
    height: ratioW(24),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.white,
  },
  stem: { ...LINE, height: ratioW(32) },
  // The horizontal line, from the middle of a row's first answer to the middle of its last one.
  branches: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: ratioW(241),
    borderTopWidth: ratioW(2),
    borderColor: CommonColors.text5,
  },
  branch: { ...LINE, height: ratioW(24) },
  answers: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: ratioW(24),
    width: ratioW(351),
    minHeight: ratioW(122),
    marginTop: ratioW(10),
  },
  answer: {
    width: ratioW(111),
    backgroundColor: '#E8F5E9',
    boxShadow: `0 ${ratioW(4)}px 0 #D9EADA`,
  },
  plus: {
    position: 'absolute',
    top: ratioW(-10),
    width: ratioW(24),
    height: ratioW(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.jade_green,
  },
  button: { width: ratioW(345) },
});
