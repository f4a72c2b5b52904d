/*
 * Draws a fixed list of phrases with their meanings between a header that closes the screen and a
 * footer with two buttons. The pairs of a constant array become the rows, so the screen loads
 * nothing and keeps no state of its own. The rows scroll while the header and footer stay in
 * place, because they stand outside the scroll view.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { leaveScreen } from '#/components/ScreenContent';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { useLeaveOnce } from '#/hooks/leave-once';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { ItemReviewedPhrase } from '../components/ItemReviewedPhrase';

/** Placeholders, because no request returns the reviewed phrases yet. */
const SAMPLES = [
  ['Sample phrase', 'Sample meaning'],
  ['Another sample phrase', 'Its meaning'],
  ['A sample phrase that is long enough to need a second line', 'Its meaning'],
  ['Short phrase', 'Its meaning'],
  ['One more sample phrase, which goes on until it has filled its line', 'Its meaning'],
  ['Last sample phrase', 'Its meaning'],
] as const;

/** The phrases of past reviews. So far it shows placeholders, and its two lower buttons do nothing. */
export default function ListReviewedPhraseScreen() {
  // The header gets the function that the hook returns, so its button doesn't call `leaveScreen`
  // directly.
  const leave = useLeaveOnce(leaveScreen);
  // The index can be the key of a row because the array never changes. Rows that can be sorted,
  // added or removed would need a key from their data.
  return (
    <View style={styles.screen}>
      <GlobalNewHeader
        title="Các câu bạn ôn"
        iconRight={<Icon name="x" size={ratioW(24)} />}
        labelRight="Đóng"
        onPressRight={leave}
        containerStyle={styles.header}
      />
      <ScrollView contentContainerStyle={styles.rows}>
        {SAMPLES.map(([title, subTitle], index) => (
          <ItemReviewedPhrase key={index} title={title} subTitle={subTitle} days={7} />
        ))}
      </ScrollView>
      <ResultFooter text="Ôn tình huống tiếp theo">
        <GlobalButton text="Ôn cụm" containerStyle={styles.second} textStyle={styles.secondText} />
      </ResultFooter>
    </View>
  );
}

/**
 * The rows' side padding is on the content of the scroll view, so the area that scrolls still
 * reaches both edges.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  header: { paddingLeft: ratioW(24) + 16 },
  rows: { paddingHorizontal: ratioW(24) },
  second: { alignSelf: 'center', marginTop: ratioW(4) },
  secondText: { color: CommonColors.jade_green },
});
