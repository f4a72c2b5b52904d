import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/GlobalButton';
import { Text } from '#/components/Text';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { GlobalAnswerChoose, ROW_HEIGHT } from './GlobalAnswerChoose';
import { OrderList } from './OrderList';

/** In the right order. */
const STORY = [
  'Lan woke up late this morning.',
  'She missed the bus to work.',
  'So she took a taxi.',
  'Luckily, she arrived on time.',
];
const MIXED = [2, 0, 3, 1].map((number) => ({ number, text: STORY[number]! }));

export default function GlobalAnswerChooseDemo() {
  const [rows, setRows] = useState(MIXED);
  const [isChecked, setChecked] = useState(false);
  const isRight = rows.every(({ number }, index) => number === index);
  return (
    <>
      <Text style={styles.title}>Kéo các câu để xếp thành câu chuyện</Text>
      <View style={styles.list}>
        <OrderList
          data={rows}
          keyOf={({ text }) => text}
          rowHeight={ROW_HEIGHT}
          onOrder={setRows}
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
          if (isChecked && isRight) setRows(MIXED);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  title: { ...Fonts.BeVietnamProSemiBold, fontSize: ratioW(18), textAlign: 'center' },
  // The rows are as wide as the screen.
  list: { marginHorizontal: -ratioW(16) },
  button: { alignSelf: 'center' },
});
