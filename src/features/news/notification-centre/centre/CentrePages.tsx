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

/** A tab that is shown for so long has been looked at. */
const LOOK_MS = 5000;

const trackTab = (index: number) => trackingScreen(TABS[index]!.tracked);

interface Props {
  /** What the centre's first request has brought. */
  feed?: FeedResponse;
  initTab?: 'NOTI';
}

/** The news beside the notices. Of both the first page is there, or on its way, from the start. */
export function CentrePages({ feed, initTab }: Props) {
  const [selected, setSelected] = useState(() =>
    initTab === 'NOTI' || tabOf(feed, 'NOTIFICATION')?.is_current ? 1 : 0,
  );
  /** What later pages have said of their tabs. */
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
              // The tab that is left has been looked at.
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
