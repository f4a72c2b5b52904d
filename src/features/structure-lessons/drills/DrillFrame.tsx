/*
 * Gives drills a common layout: a frame that fills its area and scrolls when the content outgrows
 * it, and a heading made of an instruction and the question text. A drill puts the heading and its
 * answers into the frame as children. The two room heights are exported for drills to apply, as
 * the frame itself adds no such space.
 */
import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { Instruction } from '#/components/steps/Instruction';
import { Text } from '#/components/Text';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

/** What a drill keeps free above its question, and below its answers. */
export const HEAD_ROOM = ratioH(48);
/**
 * The bottom height is part of the 72 scaled units, so only what remains after it is left for a
 * drill to keep free.
 */
export const FOOT_ROOM = ratioH(72) - CommonSize.heightBottomWithoutIphoneX;

interface FrameProps {
  /**
   * Lands on the outermost view, so an animated style acts on the whole drill, scroll view
   * included.
   */
  fading?: ComponentProps<typeof Animated.View>['style'];
  children: ReactNode;
}

/** A drill fills the step's area, and scrolls where its texts are too long for it. */
export const DrillFrame = ({ fading, children }: FrameProps) => (
  <Animated.View style={[styles.frame, fading]}>
    <ScrollView
      alwaysBounceVertical={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      {children}
    </ScrollView>
  </Animated.View>
);

/**
 * Without a description its line is left out, while the question's text element is drawn in any
 * case.
 */
interface QuestionProps {
  description?: string;
  question?: string;
  questionStyle?: StyleProp<TextStyle>;
}

/** What to do, and with what. */
export const Question = ({ description, question, questionStyle }: QuestionProps) => (
  <View style={styles.block}>
    {!!description && <Instruction text={description} style={styles.instruction} />}
    <Text style={[styles.question, questionStyle]}>{question}</Text>
  </View>
);

/**
 * `content` grows to the full height of the frame, so a short drill can still spread over it;
 * `block` takes no touches.
 */
const styles = StyleSheet.create({
  frame: { flex: 1 },
  content: { flexGrow: 1 },
  block: { pointerEvents: 'none' },
  instruction: { fontSize: ratioW(12) },
  question: {
    ...Fonts.BeVietnamProSemiBold,
    marginTop: ratioH(12),
    paddingHorizontal: ratioW(16),
    fontSize: ratioW(24),
    lineHeight: ratioW(37),
    textAlign: 'center',
  },
});
