/*
 * Shows two lists that the learner drags into order and then checks. Each `Ordering` holds its own
 * rows and passes them to an `OrderList`, which reports a new order through `onOrder`. One button
 * switches between arranging and showing the result, and while the result is shown, both the list
 * and its rows are disabled.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { GlobalAnswerChoose, ROW_HEIGHT } from './GlobalAnswerChoose';
import { OrderList } from './OrderList';

/** Two lists, each in its right order. */
const STORY = [
  'Lan woke up late this morning.',
  'She missed the bus to work.',
  'So she took a taxi.',
  'Luckily, she arrived on time.',
];
const RECIPE = [
  'Wash the rice.',
  'Put it into the pot.',
  'Add some water.',
  'Close the lid.',
  'Press the button.',
  'Wait for half an hour.',
  'Enjoy your meal!',
];

export default function GlobalAnswerChooseDemo() {
  return (
    <>
      <Text size={18} weight="semibold" style={styles.title}>
        Kéo các câu để xếp thành câu chuyện
      </Text>
      <Ordering right={STORY} start={[2, 0, 3, 1]} />
      <Text size={18} weight="semibold" style={styles.title}>
        Danh sách dài tự cuộn khi kéo tới mép
      </Text>
      <Ordering right={RECIPE} start={[6, 1, 2, 3, 4, 5, 0]} maxHeight={3.5 * ROW_HEIGHT} />
    </>
  );
}

/**
 * `right` holds the texts in their right order, and `start` lists indexes into it in the order
 * shown first. With `[2, 0, 3, 1]`, the top row is `right[2]`. The texts must differ from each
 * other, because they serve as row keys.
 */
interface Props {
  right: string[];
  start: number[];
  maxHeight?: number;
}

function Ordering({ right, start, maxHeight }: Props) {
  // Each row carries its right position along, so it can still be judged after it has moved.
  const mixed = start.map((number) => ({ number, text: right[number]! }));
  const [rows, setRows] = useState(mixed);
  const [isChecked, setChecked] = useState(false);
  // The order is right when each row's number equals its index: numbers 0, 1, 2, 3 pass, but 2, 0,
  // 3, 1 don't.
  const isRight = rows.every(({ number }, index) => number === index);
  return (
    <>
      <View style={[styles.list, { maxHeight }]}>
        <OrderList
          data={rows}
          keyOf={({ text }) => text}
          rowHeight={ROW_HEIGHT}
          onOrder={setRows}
          disable={isChecked}
          renderItem={({ item, index, drag }) => (
            <GlobalAnswerChoose
              content={item.text}
              index={index}
              number={item.number}
              drag={drag}
              isChecked={isChecked}
              disable={isChecked}
            />
          )}
        />
      </View>
      <GlobalButton
        isLinear
        text={isChecked ? 'Làm lại' : 'Kiểm tra'}
        containerStyle={styles.button}
        onPress={() => {
          setChecked(!isChecked);
          // `isChecked` still has its value from before the press here. So the rows are mixed
          // again only when a right result is dismissed; after a wrong one, the learner goes on
          // from the current order.
          if (isChecked && isRight) setRows(mixed);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  title: { textAlign: 'center' },
  // Undoes the page's padding, because the rows are as wide as the screen.
  list: { marginHorizontal: -ratioW(16) },
  button: { alignSelf: 'center' },
});
