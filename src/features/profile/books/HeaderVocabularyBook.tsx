import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { ItemHeaderTitle } from './ItemHeaderTitle';
import { NEW_LABEL, type BookGroup } from './memory-book';

interface Props {
  groups: BookGroup[];
  selected: number;
  hasNew: boolean;
  onSelect: (index: number) => void;
}

/** The tabs of a book, from new words to remembered ones. */
export function HeaderVocabularyBook({ groups, selected, hasNew, onSelect }: Props) {
  return (
    <View role="tablist" style={styles.row}>
      {groups.map(({ key, label }, index) => (
        <Fragment key={key}>
          {index > 0 && (
            <View>
              <Icon name="right" size={ratioW(12)} color={CommonColors.B_W} />
            </View>
          )}
          <ItemHeaderTitle
            item={label}
            index={index}
            isSelected={index === selected}
            isNew={hasNew && label === NEW_LABEL}
            onClick={() => onSelect(index)}
          />
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(4),
    paddingVertical: ratioW(16),
  },
});
