import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Staged, useTimeline } from '#/components/graphics/Staged';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { card } from './card';

interface Props<Item> extends ListProps<Item> {
  title: string;
  expanded: boolean;
  /** Opens and closes the list. Without this callback, the list is always open. */
  onPressExpand?: () => void;
}

interface ListProps<Item> {
  data: Item[];
  renderRow: (item: Item) => ReactNode;
}

/** A card with a list that opens under its title. */
export function ExpandableRow<Item>({ title, expanded, onPressExpand, ...list }: Props<Item>) {
  const name = (
    <Text size={15} weight="bold" style={styles.title}>
      {title}
    </Text>
  );
  return (
    <View style={card.card}>
      {onPressExpand ? (
        <Pressable label={title} expanded={expanded} style={styles.head} onPress={onPressExpand}>
          {name}
          <Icon name={expanded ? 'up' : 'down'} size={ratioW(20)} color={CommonColors.text8} />
        </Pressable>
      ) : (
        name
      )}
      {(expanded || !onPressExpand) && <List {...list} />}
    </View>
  );
}

function List<Item>({ data, renderRow }: ListProps<Item>) {
  const [time] = useTimeline({ length: 1, duration: 300 });
  return (
    <Staged time={time} from={0} to={1} y={ratioW(16)} style={styles.list}>
      {data.map((item, index) => (
        <Fragment key={index}>
          {index > 0 && <View style={card.line} />}
          {renderRow(item)}
        </Fragment>
      ))}
    </Staged>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  title: { flex: 1 },
  list: { gap: ratioW(10) },
});
