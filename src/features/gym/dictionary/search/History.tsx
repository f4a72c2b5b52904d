import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '#/components/graphics/Icon';
import { Pressable, TapSurface } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { DictionaryEntry, DictionaryHistory } from '../records';

interface Props {
  history: DictionaryHistory;
  onPick: (word: DictionaryEntry) => void;
}

/** The words that the learner has looked up, and those that all learners look up most. */
export const History = ({ history: { history_words = [], popular_words = [] }, onPick }: Props) => (
  <TapSurface style={styles.blocks} onPress={Keyboard.dismiss}>
    {!!history_words.length && (
      <Block title="LỊCH SỬ TÌM KIẾM" icon="clock" words={history_words} onPick={onPick} />
    )}
    {!!popular_words.length && (
      <Block title="TỪ TRA CỨU PHỔ BIẾN" icon="flame" words={popular_words} onPick={onPick} />
    )}
  </TapSurface>
);

interface BlockProps {
  title: string;
  icon: IconName;
  words: (DictionaryEntry & { index?: number })[];
  onPick: (word: DictionaryEntry) => void;
}

const Block = ({ title, icon, words, onPick }: BlockProps) => (
  <View>
    <View style={styles.heading}>
      <Icon name={icon} size={ratioW(20)} color={CommonColors.jade_green} />
      <Text role="heading" size={14} weight="semibold">
        {title}
      </Text>
    </View>
    <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.box}>
      {words.map((word, place) => (
        <Pressable
          key={word.index ?? `${word.id} ${place}`}
          style={[styles.row, place > 0 && styles.line]}
          onPress={() => onPick(word)}
        >
          <Text size={16} weight="bold" numberOfLines={1}>
            {word.word}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  blocks: { flex: 1, gap: ratioW(20), paddingHorizontal: ratioW(16), paddingTop: ratioW(10) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8), marginBottom: ratioW(10) },
  box: {
    flexGrow: 0,
    minHeight: ratioW(100),
    maxHeight: ratioH(250),
    borderRadius: ratioW(16),
    paddingHorizontal: ratioW(16),
    backgroundColor: CommonColors.bg1,
  },
  row: { minHeight: ratioW(44), justifyContent: 'center' },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: CommonColors.B_W },
});
