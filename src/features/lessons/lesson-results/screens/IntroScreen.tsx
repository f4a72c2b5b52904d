import { useNavigation, type ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Easing } from 'react-native-reanimated';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Gradient } from '#/components/graphics/Gradient';
import { GradientText } from '#/components/graphics/GradientText';
import { Icon } from '#/components/graphics/Icon';
import { Staged, useTimeline } from '#/components/graphics/Staged';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { LEARN_TYPE } from '#/constants/server-codes';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { useLeaveOnce } from '#/hooks/leave-once';
import { openLearnHome } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';
import { reloadRoad } from '#/store/flags';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { hitSlop, useSafeAreaPadding } from '#/theme/sizes';

import { FannedCards } from '../components/FannedCards';
import { Pictures } from '../pictures';

const CARDS = {
  VOB: {
    imgLeft: Pictures.img_v,
    imgCenter: Pictures.img_o,
    imgRight: Pictures.img_b,
    mission: 'Nhiệm vụ mới',
    title: 'Thu nạp từ vựng',
    description:
      'Học thêm các cụm từ liên quan\n giúp bạn ứng dụng cấu trúc đã học\n một cách linh hoạt hơn',
    tracked: SCREEN_TRACKING.VOCAB_INSTRUCTION,
  },
  IPA: {
    imgLeft: Pictures.img_i,
    imgCenter: Pictures.img_p,
    imgRight: Pictures.img_a,
    mission: 'Nhiệm vụ mới',
    title: 'Phát âm IPA',
    description:
      'Hỗ trợ bạn cải thiện phát âm\n dựa trên các bài giảng IPA và\n các bài tập chữa lỗi sai chi tiết',
    tracked: SCREEN_TRACKING.IPA_INSTRUCTION,
  },
};

/**
 * The entrance has five stages: the stack of cards, its fanning out, the title, the description, the button.
 */
const ENTRANCE = { length: 5, duration: 2500, easing: Easing.inOut(Easing.quad) };

/**
 * Milliseconds after which the screen has surely slid in. Some browsers never report the end of a
 * transition.
 */
const SURELY_IN = 800;

function useTransitionEnd() {
  const navigation = useNavigation<StackNavigationProp<ParamListBase>>();
  const [isIn, setIn] = useState(false);
  useEffect(() => {
    const arrive = () => setIn(true);
    const timer = setTimeout(arrive, SURELY_IN);
    const forget = navigation.addListener('transitionEnd', arrive);
    return () => {
      clearTimeout(timer);
      forget();
    };
  }, [navigation]);
  return isIn;
}

/** Introduces a kind of mission that the learner's last lesson has unlocked. */
function IntroScreen({ type }: { type?: string }) {
  const card = type === LEARN_TYPE.HOC_TU ? CARDS.VOB : CARDS.IPA;
  const dispatch = useDispatch();
  const { paddingTop, paddingBottom } = useSafeAreaPadding();
  const [time] = useTimeline({ ...ENTRANCE, isStarted: useTransitionEnd() });
  const goHome = useLeaveOnce(openLearnHome);

  const begin = useEffectEvent(() => {
    trackingScreen(card.tracked);
    // Reloads the road now instead of when the button is pressed, because the learner may also leave with
    // Back.
    dispatch(reloadRoad());
  });
  useEffect(() => begin(), []);

  return (
    <Gradient angle={180} colors={[CommonColors.bg1, CommonColors.white]} style={styles.screen}>
      <View style={styles.header}>
        <View style={[styles.cards, { marginTop: paddingTop }]}>
          {DISCS.map((size) => (
            <View key={size} style={[styles.disc, round(size)]} />
          ))}
          <Staged time={time} from={0} to={1} y={ratioW(80)}>
            <FannedCards
              time={time}
              from={1}
              to={2}
              left={card.imgLeft}
              center={card.imgCenter}
              right={card.imgRight}
            />
          </Staged>
        </View>
      </View>
      <View style={styles.body}>
        <Staged time={time} from={2} to={3} y={RISE} style={styles.texts}>
          <View style={styles.mission}>
            <Gradient angle={135} colors={ORANGE} style={styles.sign}>
              <Icon filled name="star" size={ratioW(12)} color={CommonColors.white} />
            </Gradient>
            <GradientText colors={ORANGE} size={14} weight="bold">
              {card.mission.toUpperCase()}
            </GradientText>
          </View>
          <Text role="heading" size={26} weight="bold" style={styles.title}>
            {card.title}
          </Text>
        </Staged>
        <Staged time={time} from={3} to={4} y={RISE}>
          <Text size={16} style={styles.description}>
            {card.description}
          </Text>
        </Staged>
        <Staged time={time} from={4} to={5} y={RISE} style={styles.button}>
          <GlobalButton
            isLinear
            useShadow
            text="Tuyệt vời"
            containerStyle={styles.wide}
            onPress={goHome}
          />
        </Staged>
      </View>
      <View style={[styles.footer, { paddingBottom }]} />
      <Pressable
        label="Đóng"
        hitSlop={hitSlop}
        style={[styles.close, { top: paddingTop + ratioW(12) }]}
        onPress={goHome}
      >
        <Icon name="x" size={ratioW(24)} color={CommonColors.text8} />
      </Pressable>
    </Gradient>
  );
}

export default screen(SCREEN_NAME.INTRO_SCREEN, IntroScreen);

const ORANGE = [CommonColors.orange3, CommonColors.orange1];
const RISE = ratioW(90);
const DISCS = [340, 260, 180].map(ratioW);
const round = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  header: { height: '48%' },
  // The distance from the top is set as a margin, because phones ignore padding when they centre the discs.
  cards: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  disc: { position: 'absolute', backgroundColor: 'rgba(255, 255, 255, 0.5)' },
  body: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioH(16),
    paddingHorizontal: ratioW(24),
  },
  texts: { alignItems: 'center', gap: ratioH(8) },
  mission: { flexDirection: 'row', alignItems: 'center', gap: ratioW(6) },
  sign: { padding: ratioW(4), borderRadius: ratioW(10) },
  title: { textAlign: 'center' },
  description: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.text8 },
  button: { alignSelf: 'stretch', marginTop: ratioH(24) },
  wide: { width: '100%' },
  footer: { height: ratioH(48), backgroundColor: 'rgba(255, 255, 255, 0.6)' },
  close: { position: 'absolute', left: ratioW(20) },
});
