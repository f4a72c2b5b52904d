import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import type { AITopicRow } from './logic/topic-rows';
import { QuiboTopicCard } from './QuiboTopicCard';

interface Props {
  item: AITopicRow;
  onOpen: () => void;
}

/** A row of the tutor's home: the name of a group, or one or two of its topics. */
export function QuiboTopicRow({ item, onOpen }: Props) {
  if (item.type === 'HEADER') {
    return (
      <Text role="heading" size={20} weight="semibold" style={styles.header}>
        {item.title}
      </Text>
    );
  }
  return (
    <View style={styles.row}>
      {item.elementRowData.map((topic) => (
        <QuiboTopicCard key={topic.id} item={topic} onOpen={onOpen} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { marginHorizontal: ratioW(26), lineHeight: ratioW(25) },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: ratioW(12),
  },
});
