import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SwipedPages } from '#/components/SwipedPages';
import { trackingScreen } from '#/services/tracking';
import { ratioW } from '#/theme/scale';

import type { FeedResponse, FeedTab } from '../records';
import { CentreTabs } from './CentreTabs';
import { NewFeedTab } from './NewFeedTab';
import { NotiTab } from './NotiTab';
import { tabOf } from './use-feed-pages';

const TABS = [
  { key: 'NEW_FEED', type: 'NEWSFEED', label: 'Bảng tin', tracked: 'feed', Tab: NewFeedTab },
  { key: 'NOTI', type: 'NOTIFICATION', label: 'Thông báo', tracked: 'noti', Tab: NotiTab },
] as const;

/** An open tab is tracked after this many milliseconds. */
const LOOK_MS = 5000;

const trackTab = (index: number) => trackingScreen(TABS[index]!.tracked);

interface Props {
  /** The reply to the centre's first request. */
  feed?: FeedResponse;
  initTab?: 'NOTI';
}

/**
 * The tabs of the notification centre: the news, and the notices. Each loads its first page at once, unless
 * `feed` contains it.
 */
export function CentrePages({ feed, initTab }: Props) {
  const [selected, setSelected] = useState(() =>
    initTab === 'NOTI' || tabOf(feed, 'NOTIFICATION')?.is_current ? 1 : 0,
  );
  /**
   * Whether each tab has anything new, as reported with its second and later pages. Until one of them has
   * loaded, `feed` decides.
   */
  const [news, setNews] = useState<Partial<Record<FeedTab['type'], boolean>>>({});

  const trackFirst = useEffectEvent(() => trackTab(selected));
  useEffect(() => trackFirst(), []);
  useEffect(() => {
    const timer = setTimeout(trackTab, LOOK_MS, selected);
    return () => clearTimeout(timer);
  }, [selected]);

  const pages = TABS.map((tab) => {
    const data = tabOf(feed, tab.type);
    const hasNews = news[tab.type] ?? data?.has_new_post ?? false;
    return { ...tab, data, title: data?.tab_name || tab.label, hasNews };
  });

  return (
    <SwipedPages
      pages={pages}
      selected={selected}
      onSelect={setSelected}
      renderTabs={({ position, select }) => (
        <View style={styles.tabs}>
          <CentreTabs
            tabs={pages}
            selected={selected}
            position={position}
            select={(index) => {
              // This tracks the tab that the learner leaves, not the one that they have pressed.
              trackTab(selected);
              select(index);
            }}
          />
        </View>
      )}
      renderPage={({ Tab, data, type }) => (
        <Tab
          data={data}
          onNews={(hasNews) => setNews((before) => ({ ...before, [type]: hasNews }))}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  tabs: { alignItems: 'center', paddingVertical: ratioW(8) },
});
