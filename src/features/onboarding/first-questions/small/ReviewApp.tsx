import { StatusBar } from 'expo-status-bar';
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { PaleButton } from '#/components/buttons/PaleButton';
import { BrokenPage } from '#/components/failures/BrokenPage';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize, useSafeAreaPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';

/** The questions. The learner's name is put before the first one. */
const CARDS = [
  {
    question: 'ơi, bạn có muốn mở rộng vốn từ vựng của mình không ?',
    picture: Pictures.img_interest_words,
    no: 'Không đâu',
    yes: 'Có chứ',
  },
  {
    question: 'Cải thiện kĩ năng phát âm?',
    picture: Pictures.img_interest_sounds,
    no: 'Không muốn',
    yes: 'Tất nhiên',
  },
  {
    question: 'Nâng cao khả năng nghe hiểu?',
    picture: Pictures.img_interest_listening,
    no: 'Không cần',
    yes: 'Chắc chắn',
  },
  {
    question: 'Dễ dàng tạo câu diễn đạt ý kiến?',
    picture: Pictures.img_interest_sentences,
    no: 'Không hề',
    yes: 'Đương nhiên',
  },
];

const WIDTH = CommonSize.srcWidth;

function Cards() {
  const strip = useRef<ScrollView>(null);
  const name = useShallowEqualSelector(
    ({ user }) => user.profile?.name || user.profile?.username || 'Bạn',
  );

  /**
   * Shows the card after the given one, whatever the answer was. A double tap calls this twice with the same
   * card, and so moves on by only one.
   */
  const goOnFrom = (card: number) => {
    if (card === CARDS.length - 1) navigate(SCREEN_NAME.BEGIN_TEST_LEVEL);
    else strip.current?.scrollTo({ x: (card + 1) * WIDTH, animated: true });
  };

  return (
    <ScrollView ref={strip} horizontal scrollEnabled={false} showsHorizontalScrollIndicator={false}>
      {CARDS.map(({ question, picture, no, yes }, index) => (
        <View key={question} style={styles.card}>
          <View style={styles.interest}>
            <Image source={picture} style={styles.picture} contentFit="contain" />
            <Text size={22} weight="semibold" style={styles.question}>
              {index ? question : `${name} ${question}`}
            </Text>
          </View>
          <View style={styles.buttons}>
            <PaleButton text={no} containerStyle={styles.button} onPress={() => goOnFrom(index)} />
            <GlobalButton
              isLinear
              text={yes}
              containerStyle={styles.button}
              onPress={() => goOnFrom(index)}
            />
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

/** Asks what the learner wants to get better at, on the way to the placement test. */
export default function ReviewApp() {
  return (
    <View style={[styles.screen, useSafeAreaPadding()]}>
      <StatusBar style="dark" />
      <GlobalErrorBoundries fallBackComponent={BrokenPage}>
        <Cards />
      </GlobalErrorBoundries>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  card: { width: WIDTH, paddingHorizontal: ratioW(24), paddingBottom: ratioH(32) },
  interest: { flex: 1, justifyContent: 'center' },
  picture: { width: '100%', height: ratioW(240) },
  question: { marginTop: ratioH(24), lineHeight: ratioW(30), textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { width: ratioW(157) },
});
