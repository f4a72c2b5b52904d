import type { ComponentProps, ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Instruction } from '#/components/steps/Instruction';
import { Text } from '#/components/Text';
import type { GlobalSmallToastHandle } from '#/components/toasts/GlobalSmallToast';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { FloatingToast } from '../parts/FloatingToast';
import { Question } from '../parts/Question';
import { MainButton, type MainButtonProps } from './MainButton';

interface Props {
  /** The `fading` style that `useStepExit` returns. */
  fading: ComponentProps<typeof Animated.View>['style'];
  film?: ReactNode;
  title?: string;
  question?: string;
  hint?: string;
  toast?: Ref<GlobalSmallToastHandle>;
  /** Whether the toast shows its icon to the left of the speech bubble. By default, the icon is below it. */
  isFaceBeside?: boolean;
  /** The answers. */
  children: ReactNode;
  /** Whether the answers are in two columns. */
  isGrid?: boolean;
  button: MainButtonProps;
  sheet?: ReactNode;
}

/** A question with its answers at the bottom. If the phone is too small for both, each of them scrolls. */
export const QuestionFrame = ({
  fading,
  film,
  title,
  question,
  hint,
  toast,
  isFaceBeside = false,
  children,
  isGrid = false,
  button,
  sheet,
}: Props) => (
  <Animated.View style={[styles.step, fading]}>
    {film}
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      style={styles.question}
      contentContainerStyle={[styles.texts, !film && styles.centred]}
    >
      {!!title && <Instruction text={title} />}
      {!!question && <Question text={question} underscore="blank" />}
      {!!hint && (
        <Text size={14} style={styles.hint}>
          {hint}
        </Text>
      )}
    </ScrollView>
    <View style={[styles.toastLine, isFaceBeside && styles.besideLine]} />
    <View style={styles.answers}>
      <FloatingToast ref={toast} typeToast={isFaceBeside ? 3 : 2} />
      <ScrollView
        bounces={false}
        style={styles.scroll}
        contentContainerStyle={[styles.list, isGrid && styles.grid]}
      >
        {children}
      </ScrollView>
    </View>
    <MainButton {...button} />
    {sheet}
  </Animated.View>
);

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch' },
  question: { flexGrow: 1, flexShrink: 1 },
  texts: { flexGrow: 1, paddingVertical: ratioW(16) },
  centred: { justifyContent: 'center' },
  hint: {
    marginTop: ratioW(8),
    paddingHorizontal: ratioW(24),
    color: CommonColors.gray4,
    textAlign: 'center',
  },
  // Space for the toast. If there is too little room, this space shrinks, and the toast covers the end of
  // the question.
  toastLine: { height: ratioW(92), flexShrink: 10 },
  besideLine: { height: ratioW(60) },
  answers: { flexShrink: 1 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  list: { gap: ratioW(12), paddingHorizontal: ratioW(16), paddingVertical: ratioW(4) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});
