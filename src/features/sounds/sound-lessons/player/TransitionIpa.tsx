import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { IPA_TYPE } from '#/constants/pronunciation-codes';
import { SCREEN_NAME } from '#/constants/route-names';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { useLessonWays } from '#/features/lessons/lesson-results/lesson-ways';
import type { TransitionIpaParams } from '#/features/sounds/pronunciation/route-params';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { Image } from '#/platform/drawing/image';
import { replace } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { Pictures } from './pictures';
import { toList } from './to-list';
import { afterTransition } from './ways-on';

/** Announces the next part of a sound's lesson. The learner can also leave the lesson here. */
function TransitionIpa(params: TransitionIpaParams) {
  const { title, message, toScreen = SCREEN_NAME.LEARN_IPA_SCREEN, paramsToScreen } = params;
  const { moment, toPoints, toReturnFlow, isFindingFlow } = useLessonWays(params, 'IPA');
  const isPracticeNext = paramsToScreen?.info?.type_learn === IPA_TYPE.LUYEN_TAP;
  const leaveOnce = useLeaveOnce((leave: () => void) => leave());
  useBlockBack();

  const goOn = () => (paramsToScreen ? replace(toScreen, { ...paramsToScreen }) : toList());

  function handleClose() {
    const ways = {
      points: () => toPoints(toList),
      back: leaveScreen,
      'return flow': () => toReturnFlow(toList),
      list: toList,
    };
    ways[afterTransition({ ...moment(), ...paramsToScreen })]();
  }

  return (
    <View style={styles.screen}>
      <GlobalHeader
        iconLeft={<Icon name="x" size={ratioW(24)} />}
        labelLeft="Dừng học"
        onPressLeft={() => leaveOnce(handleClose)}
      />
      <ScrollView contentContainerStyle={styles.body} bounces={false}>
        <Image
          source={isPracticeNext ? Pictures.img_interest_sounds : Pictures.img_interest_listening}
          style={styles.picture}
          aria-hidden
        />
        <Text size={12} weight="bold" style={styles.kind}>
          Bài tập
        </Text>
        <Text accessibilityRole="header" size={24} weight="semibold" style={styles.title}>
          {title}
        </Text>
        <Text size={16} style={styles.message}>
          {message}
        </Text>
      </ScrollView>
      <ResultFooter text="Tiếp tục" isLoading={isFindingFlow} onPress={() => leaveOnce(goOn)} />
    </View>
  );
}

export default screen(SCREEN_NAME.TRANSITION_IPA_SCREEN, TransitionIpa);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  body: { alignItems: 'center', paddingHorizontal: ratioW(24), paddingBottom: ratioW(24) },
  picture: { width: ratioW(300), height: ratioW(220), marginTop: CommonSize.srcHeight * 0.2 },
  kind: { marginTop: ratioH(32), color: CommonColors.orange4 },
  title: { marginTop: ratioH(8), color: CommonColors.gray2, textAlign: 'center' },
  message: { marginTop: ratioH(8), color: CommonColors.gray1, textAlign: 'center' },
});
