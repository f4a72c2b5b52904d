/*
 * Renders the scrollable text of a situation's outline: title, difficulty, situation, tasks and
 * note. Everything comes from the one `outline` prop, and nothing here keeps state. Parts whose
 * data is missing are left out together with their headings, so a sparse outline simply gives a
 * shorter page.
 */
import { Fragment, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { DifficultyMarks } from '../DifficultyMarks';
import type { SituationOutline } from '../situations';

/** What the learner is to talk about, and how hard that is. */
export function SituationText({ outline }: { outline: SituationOutline }) {
  const { title, situation, tasks, note } = outline;
  // `!!` turns an empty string into false, because React Native doesn't accept a bare string
  // outside a `Text`. The rule is drawn before each task except the first, so three tasks get two
  // rules and none hangs below the last.
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.content}>
      <Text role="heading" size={22} weight="bold" style={styles.title}>
        {title}
      </Text>
      <Difficulty outline={outline} />
      {!!situation && <Text style={styles.text}>{situation}</Text>}
      {tasks && (
        <Section title="NHIỆM VỤ">
          {tasks.map(({ text }, index) => (
            <Fragment key={index}>
              {index > 0 && <View style={styles.rule} />}
              <View style={styles.task}>
                <Icon name="target" size={ratioW(20)} color={CommonColors.jade_green} />
                <Text style={[styles.text, styles.beside]}>{text}</Text>
              </View>
            </Fragment>
          ))}
        </Section>
      )}
      {!!note && (
        <Section title="CHÚ Ý">
          <Text style={styles.text}>{note}</Text>
        </Section>
      )}
    </ScrollView>
  );
}

function Difficulty({ outline }: { outline: SituationOutline }) {
  // The defaults replace undefined but not null. The check below also catches a null or zero
  // maximum, for which a score would mean nothing.
  const { difficult_point = 0, max_difficult_point = 0 } = outline;
  if (!max_difficult_point) return null;
  // `accessible` makes the row one element for screen readers, which then read the label, such as
  // "Độ khó: 2/5", instead of the separate marks.
  return (
    <View
      accessible
      aria-label={`Độ khó: ${difficult_point}/${max_difficult_point}`}
      style={styles.difficulty}
    >
      <Text style={styles.text}>Độ khó:</Text>
      <DifficultyMarks
        difficult_point={difficult_point}
        max_difficult_point={max_difficult_point}
        size={18}
        emptyColor={CommonColors.text4}
      />
    </View>
  );
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text role="heading" size={12} weight="bold" style={styles.heading}>
      {title}
    </Text>
    {children}
  </View>
);

/**
 * The rule's left margin of 32 is the icon's 20 plus the row's gap of 12, so the rule starts where
 * the task's text does. Change them together.
 */
const styles = StyleSheet.create({
  content: { gap: ratioW(12), padding: ratioW(24), paddingBottom: ratioW(16) },
  title: { lineHeight: ratioW(30) },
  text: { fontSize: ratioW(15), lineHeight: ratioW(22), color: CommonColors.text11 },
  difficulty: { flexDirection: 'row', alignItems: 'center', gap: ratioW(4) },
  section: { gap: ratioW(8), marginTop: ratioW(8) },
  heading: { letterSpacing: 0.6, color: CommonColors.text8 },
  task: { flexDirection: 'row', gap: ratioW(12), paddingVertical: ratioW(4) },
  beside: { flex: 1 },
  rule: { height: 1, marginLeft: ratioW(32), backgroundColor: CommonColors.gray15 },
});
