import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Gradient } from '#/components/graphics/Gradient';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { useLearnHome } from '#/features/course/learn-feed/learn-home';
import { useRatingApp } from '#/features/feedback/ratings/finished-activities';
import { TYPE_RATING } from '#/features/feedback/ratings/logic/rules';
import { PopIn } from '#/features/lessons/lesson-results/components/PopIn';
import { useLessonWays } from '#/features/lessons/lesson-results/lesson-ways';
import type { EndIpaParams } from '#/features/sounds/pronunciation/route-params';
import { updateIPASelected } from '#/features/sounds/pronunciation/selected-lesson';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { Image } from '#/platform/drawing/image';
import { trackingScreen } from '#/services/tracking';
import { reloadRoad } from '#/store/flags';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { Pictures } from './pictures';
import { toList } from './to-list';
import { afterLesson } from './ways-on';

/** The last screen of a sound's lesson, or of a mission, which plays only one part of a lesson. */
function EndIpaScreen(params: EndIpaParams) {
  const {
    title = 'Chúc mừng',
    message = 'Bạn đã hoàn thành nhiệm vụ\nHướng dẫn phát âm.',
    isFromHome = false,
    lessonId,
  } = params;
  const dispatch = useDispatch();
  const goHome = useLearnHome();
  const { moment, toPoints, toReturnFlow, isFindingFlow } = useLessonWays(params, 'IPA');
  const insets = useSafeAreaPadding();

  useBlockBack();
  useEffect(() => trackingScreen(SCREEN_TRACKING.FINISH_IPA_SCREEN), []);
  useRatingApp(TYPE_RATING.PA, true, () => trackingScreen('pu_rating', 'done_ipa'));

  const handleFinish = useLeaveOnce(() => {
    dispatch(updateIPASelected({ info: {} }));
    // The road was already reloaded at the end of the part. It is reloaded again, because the part's last
    // result may have been saved only after that.
    if (isFromHome) dispatch(reloadRoad());

    const goOn = isFromHome ? goHome : toList;
    const ways = {
      nothing: goOn,
      points: () => toPoints(goOn),
      'return flow': () => toReturnFlow(goOn),
    };
    ways[afterLesson({ ...moment(), hasLesson: !!lessonId })]();
  });

  return (
    <Gradient
      colors={[CommonColors.jade_green, CommonColors.jade_green1]}
      locations={[0.2541, 0.9479]}
      angle={286.34}
      style={[styles.screen, insets]}
    >
      <StatusBar style="light" />
      <ScrollView contentContainerStyle={styles.body} bounces={false}>
        <PopIn>
          <Image source={Pictures.img_summary_cheer} style={styles.picture} aria-hidden />
        </PopIn>
        <Text accessibilityRole="header" size={36} weight="bold" style={styles.title}>
          {title}
        </Text>
        <Text size={20} weight="medium" style={styles.message}>
          {message}
        </Text>
      </ScrollView>
      <GlobalButton
        isLinear
        arrLinear={[CommonColors.blue1, CommonColors.blue1]}
        text="Hoàn thành"
        isLoading={isFindingFlow}
        containerStyle={styles.button}
        onPress={handleFinish}
      />
    </Gradient>
  );
}

export default screen(SCREEN_NAME.END_IPA_SCREEN, EndIpaScreen);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  body: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: ratioW(24),
  },
  picture: { width: ratioW(327), height: ratioW(231) },
  title: { marginTop: ratioH(24), color: CommonColors.white, textAlign: 'center' },
  message: { marginTop: ratioH(8), color: CommonColors.white, textAlign: 'center' },
  button: { width: ratioW(327), alignSelf: 'center', marginBottom: ratioW(24) },
});
