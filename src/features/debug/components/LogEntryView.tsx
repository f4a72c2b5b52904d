/*
 * Shows one log row in full: a head with tag, title, time and note, then a block for each detail
 * that `sectionsOf` lets through. Headings and values come ready in the row, so the view needs no
 * knowledge of the log that it came from. The copy button writes the same content as plain text,
 * built by `entryAsText`, and its label tells how that went.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { copyText } from '#/platform/sharing/clipboard';
import { CommonColors } from '#/theme/colors';

import { entryAsText, legibly, sectionsOf, type LogRow } from '../logic/log-rows';
import { clock, CODE_FONT, colorOfTag, TONES } from './look';

/**
 * The keys are also the states of the copy button, so a new state needs a label here before it
 * passes the type check.
 */
const COPY_LABELS = { idle: 'Copy', done: 'Copied', failed: "Can't copy" };

/** Shows everything that is known about a log entry. */
export function LogEntryView({ row }: { row: LogRow }) {
  // Keeps the last outcome for as long as the view is mounted. Another press replaces it when the
  // clipboard has answered again.
  const [copy, setCopy] = useState<keyof typeof COPY_LABELS>('idle');

  // The second handler takes a rejection, which would otherwise go unhandled, and turns it into a
  // label.
  const onCopy = () =>
    copyText(entryAsText(row)).then(
      () => setCopy('done'),
      () => setCopy('failed'),
    );

  // The headings can serve as keys because they are the property names of one object, and so
  // differ from each other. Values that aren't strings are printed as indented JSON.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.head}>
        <View style={styles.summary}>
          <Text weight="bold" style={[styles.tag, { color: colorOfTag(row.tag) }]}>
            {row.tag}
          </Text>
          <Text selectable style={styles.title}>
            {row.title}
          </Text>
          <Text weight="medium" style={[styles.note, { color: TONES[row.tone] }]}>
            {clock(row.time)} · {row.note}
          </Text>
        </View>
        <Pressable style={styles.copy} onPress={onCopy}>
          <Icon
            name={copy === 'done' ? 'check' : 'copy'}
            size={16}
            color={CommonColors.jade_green2}
          />
          <Text weight="semibold" style={styles.copyLabel}>
            {COPY_LABELS[copy]}
          </Text>
        </Pressable>
      </View>
      {sectionsOf(row).map(([heading, value]) => (
        <View key={heading}>
          <Text weight="semibold" style={styles.heading}>
            {heading}
          </Text>
          <Text selectable style={styles.code}>
            {legibly(value)}
          </Text>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The wide space at the end of the page lets a long reply scroll clear of the Back button that the
 * screen lays over it.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: 12, paddingBottom: 120, gap: 12 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  summary: { flex: 1, gap: 4 },
  tag: { fontSize: 12 },
  title: { fontFamily: CODE_FONT, fontSize: 14, lineHeight: 20, color: CommonColors.text1 },
  note: { fontSize: 12 },
  copy: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 36,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: CommonColors.jade_green9,
  },
  copyLabel: { fontSize: 13, color: CommonColors.jade_green2 },
  heading: { marginBottom: 4, fontSize: 13, color: CommonColors.text2 },
  code: {
    fontFamily: CODE_FONT,
    padding: 10,
    borderRadius: 10,
    backgroundColor: CommonColors.white2,
    fontSize: 12,
    lineHeight: 18,
    color: CommonColors.text1,
  },
});
