import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

interface Props<Phrase> {
  title: string;
  phrases?: readonly Phrase[];
  renderPhrase: (phrase: Phrase) => ReactElement;
}

/** The phrases that the learner has gone through, or praise if the server lists none. */
export const FinishedPhrases = <Phrase,>({ title, phrases, renderPhrase }: Props<Phrase>) => (
  <>
    {!!phrases?.length && (
      <Text role="heading" size={22} weight="bold" style={styles.title}>
        {title}
      </Text>
    )}
    <FlatList
      data={phrases}
      renderItem={({ item }) => renderPhrase(item)}
      ItemSeparatorComponent={Rule}
      ListEmptyComponent={NoPhrases}
      contentContainerStyle={styles.list}
      bounces={false}
      showsVerticalScrollIndicator={false}
    />
  </>
);

const Rule = () => <View style={styles.rule} />;

const NoPhrases = () => (
  <View style={styles.nothing}>
    <View style={[styles.disc, styles.outer]}>
      <View style={[styles.disc, styles.inner]}>
        <Image source={Images.img_words_learned} style={styles.picture} aria-hidden />
      </View>
    </View>
    <Text role="heading" size={22} weight="bold" style={styles.text}>
      Làm tốt lắm bạn ơi
    </Text>
    <Text size={16} style={[styles.text, styles.advice]}>
      Chăm chỉ ôn tập để thành thạo các cụm đã học bạn nha!
    </Text>
  </View>
);

const round = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

const styles = StyleSheet.create({
  title: {
    marginHorizontal: ratioW(24),
    marginBottom: ratioH(8),
    lineHeight: ratioW(32),
    textAlign: 'center',
  },
  list: { flexGrow: 1, paddingHorizontal: ratioW(24), paddingBottom: ratioH(16) },
  rule: { height: 1, backgroundColor: CommonColors.gray15 },
  nothing: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioH(8),
    paddingHorizontal: ratioW(8),
  },
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: CommonColors.theme3 },
  outer: { ...round(ratioW(240)), marginBottom: ratioH(16), opacity: 0.9 },
  inner: { ...round(ratioW(184)), backgroundColor: CommonColors.white },
  picture: { width: ratioW(196), height: ratioW(128) },
  text: { textAlign: 'center' },
  advice: { lineHeight: ratioW(24), color: CommonColors.text8 },
});
