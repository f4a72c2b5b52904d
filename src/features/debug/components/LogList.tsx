/*
 * Lists the rows of one log and narrows them down by a search. The log is read as a whole, on
 * mount and then at a fixed interval, and each reading replaces the rows in the state. The search
 * runs while rendering, so rows that arrive under a standing query are filtered too. A press hands
 * the row to the parent, which decides how to show it.
 */
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, TextInput, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { hitSlop } from '#/theme/sizes';

import { readLog, searchRows, type LogName, type LogRow } from '../logic/log-rows';
import { clock, CODE_FONT, colorOfTag, TONES } from './look';

/** How often the list reads the log again, in milliseconds. The logs don't report when they grow. */
const LOOK_EVERY = 1000;

interface Props {
  log: LogName;
  /**
   * Gets the row as it was at the last reading. A request that was still waiting then keeps that
   * note for as long as the parent holds on to the row.
   */
  onOpen: (row: LogRow) => void;
}

/** One log, newest first, with a field to search it. */
export function LogList({ log, onOpen }: Props) {
  // The reader is passed uncalled, so React runs it for the first render only. The parent gives
  // the list a key per log, so a change of log starts with fresh rows and an empty search.
  const [rows, setRows] = useState(readLog[log]);
  const [query, setQuery] = useState('');
  // Each word is looked for on its own in the tag, title and note together: `words 500` finds a
  // request to `/words` that failed with 500. With nothing typed, the split yields one empty word,
  // which is part of any line, so all rows stay.
  const found = searchRows(rows, query);

  useEffect(() => {
    // The rows are built anew at each tick, so a request that was waiting shows its status and
    // duration as soon as its entry has them.
    const timer = setInterval(() => setRows(readLog[log]()), LOOK_EVERY);
    // Without this the timer would go on for a list that is gone. A list that is only hidden
    // behind an open entry stays mounted and keeps reading.
    return () => clearInterval(timer);
  }, [log]);

  // `handled` lets a tap on a row count while the keyboard is open. By default the first tap would
  // only close the keyboard.
  return (
    <View style={styles.fill}>
      <View style={styles.search}>
        <Icon name="search" size={18} color={CommonColors.text3} />
        <TextInput
          accessibilityLabel="Search"
          placeholder="Search"
          placeholderTextColor={CommonColors.text3}
          autoCapitalize="none"
          autoCorrect={false}
          value={query}
          onChangeText={setQuery}
          style={styles.field}
        />
        {query !== '' && (
          <Pressable label="Clear the search" hitSlop={hitSlop} onPress={() => setQuery('')}>
            <Icon name="x" size={18} color={CommonColors.text3} />
          </Pressable>
        )}
        <Text style={styles.count}>{found.length}</Text>
      </View>
      <FlatList
        data={found}
        keyExtractor={({ key }) => key}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        ListEmptyComponent={
          <Text style={styles.empty}>{query ? 'Nothing fits the search.' : 'Nothing yet.'}</Text>
        }
        renderItem={({ item }) => <Row row={item} onPress={() => onOpen(item)} />}
      />
    </View>
  );
}

/**
 * Actions have no tag, so their note starts at the left edge. Note and title are cut here, and can
 * be read whole in the opened entry.
 */
function Row({ row, onPress }: { row: LogRow; onPress: () => void }) {
  return (
    <Pressable style={styles.row} onPress={onPress}>
      <View style={styles.line}>
        {row.tag !== '' && (
          <Text weight="bold" style={[styles.tag, { color: colorOfTag(row.tag) }]}>
            {row.tag}
          </Text>
        )}
        <Text weight="medium" style={[styles.note, { color: TONES[row.tone] }]} numberOfLines={1}>
          {row.note}
        </Text>
        <Text style={styles.time}>{clock(row.time)}</Text>
      </View>
      <Text style={styles.title} numberOfLines={2}>
        {row.title}
      </Text>
    </Pressable>
  );
}

/**
 * The note's `flex: 1` takes up the rest of its line, which pushes the time to the right edge.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: 12,
    marginBottom: 8,
    paddingHorizontal: 12,
    height: 40,
    borderRadius: 12,
    backgroundColor: CommonColors.white5,
  },
  field: {
    ...Fonts.BeVietnamProRegular,
    flex: 1,
    minWidth: 0,
    height: 40,
    padding: 0,
    fontSize: 14,
    color: CommonColors.text1,
    outlineWidth: 0,
  },
  count: { fontSize: 12, color: CommonColors.text3 },
  // Leaves room to scroll the last rows out from under the button that covers the end of the list.
  list: { paddingBottom: 120 },
  empty: { padding: 24, textAlign: 'center', color: CommonColors.text3 },
  row: {
    marginHorizontal: 12,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderColor: CommonColors.border,
    gap: 4,
  },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  tag: { fontSize: 11 },
  note: { flex: 1, fontSize: 12 },
  time: { fontFamily: CODE_FONT, fontSize: 11, color: CommonColors.text3 },
  title: { fontFamily: CODE_FONT, fontSize: 13, lineHeight: 18, color: CommonColors.text1 },
});
