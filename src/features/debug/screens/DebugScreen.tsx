/*
 * Holds the state of the debug tools and swaps their views: a log or the widgets, and in place of
 * these an opened entry or demo page. The children report a press through `onOpen` or `onShow`,
 * and the screen passes the choice back down. An open entry or widget hides the tabs, and makes
 * the next step back close it instead of leaving the screen.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { useBackPress } from '#/hooks/back-press';
import { goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { LogEntryView } from '../components/LogEntryView';
import { LogList } from '../components/LogList';
import { Widgets } from '../components/Widgets';
import type { LogRow } from '../logic/log-rows';

/**
 * All names but `Widgets` are also keys of `readLog`. Once `Widgets` is ruled out below, the type
 * of `page` fits the list's `log` without a cast.
 */
const PAGES = ['Requests', 'Actions', 'Services', 'Widgets'] as const;
type Page = (typeof PAGES)[number];

/** The debug tools: the logs, and the demo pages of the widgets. */
export default function DebugScreen() {
  const { params } = useRoute<RouteProp<{ DEBUG: { widget?: string } | undefined }>>();
  // The params only set the first state. With `widget=SearchBar` the screen starts on the Widgets
  // tab with that demo open, and a step back then leads to the list of demos.
  const [page, setPage] = useState<Page>(params?.widget ? 'Widgets' : 'Requests');
  const [entry, setEntry] = useState<LogRow>();
  const [widget, setWidget] = useState(params?.widget);
  const isDeep = entry !== undefined || widget !== undefined;

  // Closes whatever is open, and leaves if nothing was. `isDeep` is a value of the current render,
  // so clearing the two states first doesn't change the test after them.
  const back = () => {
    setEntry(undefined);
    setWidget(undefined);
    if (!isDeep) goBack();
  };
  // Shares the function with the Back button, so that both ways back take the same steps.
  useBackPress(back);

  // The key per log mounts a new list when the tab changes, so the rows and the search of one log
  // don't carry over to another. Opening an entry leaves the key as it is. The Back button comes
  // last, so that it lies on top of the views before it.
  return (
    <View style={styles.screen}>
      <View style={styles.belowBubble} />
      {!isDeep && (
        <View style={styles.tabs} accessibilityRole="tablist">
          {PAGES.map((name) => (
            <Pressable
              key={name}
              role="tab"
              selected={name === page}
              style={[styles.tab, name === page && styles.tabShown]}
              onPress={() => setPage(name)}
            >
              <Text
                weight="medium"
                style={[styles.tabLabel, name === page && styles.tabLabelShown]}
              >
                {name}
              </Text>
            </Pressable>
          ))}
        </View>
      )}
      {page === 'Widgets' && <Widgets shown={widget} onShow={setWidget} />}
      {entry && <LogEntryView row={entry} />}
      {page !== 'Widgets' && (
        // While an entry is open, the list is only hidden, so that it keeps its scroll offset and its
        // search.
        <View style={entry ? styles.hidden : styles.fill}>
          <LogList key={page} log={page} onOpen={setEntry} />
        </View>
      )}
      <Pressable style={styles.back} onPress={back}>
        <Text weight="semibold" style={styles.backLabel}>
          Back
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: ratioW(50), backgroundColor: CommonColors.white },
  fill: { flex: 1 },
  hidden: { display: 'none' },
  // Leaves room for the bubble that opens this screen.
  belowBubble: { height: 26 },
  tabs: {
    flexDirection: 'row',
    marginHorizontal: 12,
    marginBottom: 8,
    padding: 3,
    borderRadius: 12,
    backgroundColor: CommonColors.white5,
  },
  tab: { flex: 1, height: 34, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  tabShown: { backgroundColor: CommonColors.white, boxShadow: '0 1px 3px rgba(0, 0, 0, 0.12)' },
  tabLabel: { fontSize: 13, color: CommonColors.text2 },
  tabLabelShown: { ...Fonts.BeVietnamProSemiBold, color: CommonColors.text1 },
  back: {
    position: 'absolute',
    right: 10,
    bottom: ratioW(50),
    paddingHorizontal: 18,
    paddingVertical: 10,
    borderRadius: 20,
    backgroundColor: CommonColors.text1,
  },
  backLabel: { fontSize: 14, color: CommonColors.white },
});
