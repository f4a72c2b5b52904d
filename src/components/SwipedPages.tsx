import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TabView, type Route, type SceneRendererProps } from 'react-native-tab-view';

import { useOutOfSight } from '#/hooks/out-of-sight';
import { pagesInDraggedView, useDraggedView } from '#/platform/input/mouse-drag';
import { usePageLanding } from '#/platform/input/page-landing';
import { CommonSize } from '#/theme/sizes';

const WINDOW = { width: CommonSize.srcWidth };

/** The argument of `renderTabs`, which draws the tabs above the pages. */
export interface PagesState extends Pick<SceneRendererProps, 'layout' | 'position'> {
  select: (index: number) => void;
}

interface Props<Page> {
  pages: Page[];
  selected: number;
  /** Called when a tab is pressed, and when a swipe has reached another page. */
  onSelect: (index: number) => void;
  renderTabs: (state: PagesState) => ReactNode;
  renderPage: (page: Page) => ReactNode;
}

/** Pages side by side. The learner swipes or drags them, or presses their tabs. */
export function SwipedPages<Page extends Route>({
  pages,
  selected,
  onSelect,
  renderTabs,
  renderPage,
}: Props<Page>) {
  const view = useRef<View>(null);
  useDraggedView(view);
  /**
   * The page that was selected when the learner let go of a swipe. `Landing` needs it to notice when the
   * swipe reaches another page. Cleared when a page is selected or another swipe begins.
   */
  const [letGoOn, setLetGoOn] = useState<number>();

  function select(index: number) {
    setLetGoOn(undefined);
    onSelect(index);
  }

  return (
    <View ref={view} style={styles.pages}>
      <TabView
        navigationState={{ index: selected, routes: pages }}
        onIndexChange={select}
        onSwipeStart={() => setLetGoOn(undefined)}
        onSwipeEnd={() => setLetGoOn(selected)}
        initialLayout={WINDOW}
        overScrollMode="never"
        // By default, the pager would close the keyboard of a screen that has just opened on top of this
        // one.
        keyboardDismissMode="none"
        style={pagesInDraggedView}
        renderTabBar={({ layout, position }) => (
          <>
            <Landing
              position={position}
              from={letGoOn === selected ? letGoOn : undefined}
              onLand={select}
            />
            {renderTabs({ layout, position, select })}
          </>
        )}
        renderScene={({ route }) => (
          <PageRoom isSelected={route === pages[selected]}>{renderPage(route)}</PageRoom>
        )}
      />
    </View>
  );
}

interface LandingProps extends Pick<SceneRendererProps, 'position'> {
  from?: number;
  onLand: (index: number) => void;
}

function Landing({ position, from, onLand }: LandingProps) {
  usePageLanding(position, from, onLand);
  return null;
}

const PageRoom = ({ isSelected, children }: { isSelected: boolean; children: ReactNode }) => (
  <View style={styles.page} {...useOutOfSight(!isSelected)}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  pages: { flex: 1 },
  page: { flex: 1 },
});
