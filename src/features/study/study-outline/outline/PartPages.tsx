/*
 * Turns the lesson's parts into swipeable pages, each a list of tasks. The selected index belongs
 * to the parent: it comes in as `selected`, and changes are reported through `onSelect`. The same
 * page objects serve as the routes of the tabs, so tabs and pages keep the same order.
 */
import { FlatList, StyleSheet } from 'react-native';

import { SwipedPages } from '#/components/SwipedPages';
import { listInDraggedView } from '#/platform/input/mouse-drag';
import { ratioW } from '#/theme/scale';

import type { OutlinePart } from '../records';
import { MARGIN, SHEET_COLOR } from './look';
import { tasksOf } from './parts';
import { PartTabs, TabBand } from './PartTabs';
import { Task, type TaskActions } from './Task';

const TITLES = { BASIC: 'Cơ bản', EXTEND: 'Mở rộng' };

interface Props {
  parts: OutlinePart[];
  selected: number;
  onSelect: (index: number) => void;
  actions: TaskActions;
}

/** A page of tasks for each part of the lesson. */
export function PartPages({ parts, selected, onSelect, actions }: Props) {
  // A type without an entry in `TITLES` becomes its own title. A part without a type has no title,
  // which `PartTabs` shows as an empty label.
  const pages = parts.map((part, index) => ({
    key: String(index),
    title: part.learn_type && (TITLES[part.learn_type] ?? part.learn_type),
    tasks: tasksOf(part),
  }));

  // With a single part the band stays but holds no tabs, so the sheet begins at the same height
  // either way.
  return (
    <SwipedPages
      pages={pages}
      selected={selected}
      onSelect={onSelect}
      renderTabs={(state) => (
        <TabBand>
          {pages.length > 1 && <PartTabs {...state} routes={pages} selected={selected} />}
        </TabBand>
      )}
      renderPage={({ tasks }) => (
        <FlatList
          data={tasks}
          renderItem={({ item }) => <Task task={item} actions={actions} />}
          bounces={false}
          overScrollMode="never"
          style={[listInDraggedView, styles.page]}
          contentContainerStyle={styles.tasks}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: SHEET_COLOR },
  tasks: { gap: ratioW(20), padding: MARGIN, paddingTop: ratioW(4) },
});
