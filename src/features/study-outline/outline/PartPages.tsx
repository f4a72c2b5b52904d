/*
 * Lays the lesson's parts side by side in a pager with a tab bar above. The parent owns the
 * selected index: swipes and tabs both report through select, and the new index comes back as a
 * prop. Only letGoOn is kept here, to tell the tabs on which page a swipe was released.
 */
import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { TabView } from 'react-native-tab-view';

import type { OutlinePart, OutlineTask } from '#/features/study-requests/outline';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { listInDraggedView, useDraggedView } from '#/platform/input/mouse-drag';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { MARGIN, SHEET_COLOR } from './look';
import { tasksOf } from './parts';
import { PartTabs, TabBand } from './PartTabs';
import { Task, type TaskActions } from './Task';

/**
 * A learn_type without an entry here is shown as it stands, and a part without one has no title.
 */
const TITLES = { BASIC: 'Cơ bản', EXTEND: 'Mở rộng' };

/**
 * Gives the pager a width before it has been measured, so that the first render can already lay
 * out its pages.
 */
const WINDOW = { width: CommonSize.srcWidth };

interface Props {
  parts: OutlinePart[];
  selected: number;
  onSelect: (index: number) => void;
  actions: TaskActions;
}

/** A page of tasks for each part of the lesson, turned by a swipe or by its tab. */
export function PartPages({ parts, selected, onSelect, actions }: Props) {
  const view = useRef<View>(null);
  useDraggedView(view);
  // Set when a swipe is released, and cleared when the next one starts or a page is selected. It
  // reaches the tabs only while it equals selected: released on page 0 it is 0, and should the
  // parent then move to page 1, the tabs get undefined.
  const [letGoOn, setLetGoOn] = useState<number>();

  // Serves both the pager's index change and a tab's onLand, so each way of turning the page also
  // clears the released swipe.
  function select(index: number) {
    setLetGoOn(undefined);
    onSelect(index);
  }

  // The index doubles as key and as the value compared with selected, so the routes must keep the
  // order of parts.
  const routes = parts.map((part, index) => ({
    key: String(index),
    index,
    title: part.learn_type && (TITLES[part.learn_type] ?? part.learn_type),
    tasks: tasksOf(part),
  }));

  return (
    <View ref={view} style={styles.pages}>
      <TabView
        navigationState={{ index: selected, routes }}
        onIndexChange={select}
        onSwipeStart={() => setLetGoOn(undefined)}
        onSwipeEnd={() => setLetGoOn(selected)}
        initialLayout={WINDOW}
        overScrollMode="never"
        // Else it takes the keyboard from the screen that has just covered this one.
        keyboardDismissMode="none"
        renderTabBar={(pager) => (
          <TabBand>
            {routes.length > 1 && (
              <PartTabs
                {...pager}
                routes={routes}
                selected={selected}
                letGoOn={letGoOn === selected ? letGoOn : undefined}
                onLand={select}
              />
            )}
          </TabBand>
        )}
        renderScene={({ route }) => (
          <Page tasks={route.tasks} isSelected={route.index === selected} actions={actions} />
        )}
      />
    </View>
  );
}

interface PageProps {
  tasks: OutlineTask[];
  isSelected: boolean;
  actions: TaskActions;
}

/**
 * A component of its own because useOutOfSight is a hook: each page needs its own call, which a
 * plain renderScene callback could not give. Every page but the selected one is reported as out of
 * sight.
 */
const Page = ({ tasks, isSelected, actions }: PageProps) => (
  <View style={styles.page} {...useOutOfSight(!isSelected)}>
    <FlatList
      data={tasks}
      renderItem={({ item }) => <Task task={item} actions={actions} />}
      bounces={false}
      overScrollMode="never"
      style={listInDraggedView}
      contentContainerStyle={styles.tasks}
    />
  </View>
);

const styles = StyleSheet.create({
  // A mouse that marks text loses the swipe.
  pages: { flex: 1, userSelect: 'none' },
  page: { flex: 1, backgroundColor: SHEET_COLOR },
  tasks: { gap: ratioW(20), padding: MARGIN, paddingTop: ratioW(4) },
});
