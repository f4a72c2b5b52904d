/*
 * Greets a learner whose sign-up succeeded and leads on to learning. Title, description and button
 * come in one after another, as the end of one animation sets the state that shows the next. A
 * press starts a monitoring action, reports how long the screen was open and hands over to
 * `useWayOn`, which asks for the learner's level and picks the onboarding, the Learn home or the
 * first lesson. An error boundary surrounds it all.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import { Image } from 'expo-image';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Images } from '#/assets/images';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { ADJUST_EVENT, DD_RUM_SERVICE } from '#/constants/tracking';
import { getLevelAction } from '#/features/way-in/actions';
import { useFirstLesson } from '#/features/study-requests/first-lesson';
import { useBlockBack } from '#/hooks/back-press';
import { sendAttributionEvent } from '#/services/attribution';
import { monitoring } from '#/services/monitoring';
import type { RouteParams } from '#/services/navigation';
import {
  newEventLog,
  trackingScreen,
  trackingUserEngagement,
  trackPress,
} from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { openLearnHome, openLearnHomeAfter, openOnboarding } from '#/features/way-in/enter-app';
import { Broken } from '../components/FormScreen';
import { getListTopics } from '../store/actions';

const SCREEN = 'Sign_in_success';
/**
 * Names the action that starts at the press and stops with either answer, so the three calls have
 * to share it.
 */
const START_LEARNING = 'vao_hoc_ngay';
const service = DD_RUM_SERVICE.AUTH;

/** Where the learner goes from here depends on how far the onboarding has come. */
function useWayOn() {
  const dispatch = useDispatch();
  const [requestLevel, isFindingLevel] = useRequest(getLevelAction);
  const [openFirstLesson, isFindingLesson] = useFirstLesson();

  const goOn = () => {
    // Nothing waits for this answer: the way on depends on the level alone.
    dispatch(getListTopics({ data: {} }));
    requestLevel({
      data: {},
      onSuccess: (level) => {
        // Stops as soon as the level is there, so the time spent on opening the first lesson is
        // not part of the action.
        monitoring.stopAction(START_LEARNING, { service });
        // No level at all counts as an onboarding that isn't done. Once it is done, type 'A' goes
        // to the Learn home, and any other type, or none, to the first lesson.
        if (!level?.is_completed_on_board) openOnboarding(level);
        else if (level.communicate_onboard_ab_type === 'A') openLearnHome();
        else openFirstLesson();
      },
      onFail: (failure) => {
        monitoring.stopAction(START_LEARNING, { service });
        // Any failure but a sign-out still leads to the Learn home, so the learner isn't held up
        // here. The error is reported in both cases.
        openLearnHomeAfter(failure);
        monitoring.addError(`${SCREEN_NAME.REGISTER_SCREEN}_login_fail`, {
          source: 'custom',
          detail: 'login_fail',
          service,
        });
      },
    });
  };

  // The lesson is asked for only after the level has come, so it takes both flags to keep the
  // button loading through the two steps.
  return [goOn, isFindingLevel || isFindingLesson] as const;
}

function Welcome() {
  const { params } = useRoute<RouteProp<Pick<RouteParams, 'REGISTER_SUCCESS_SCREEN'>>>();
  const [goOn, isBusy] = useWayOn();
  // By the durations below, the title is done after about 900 ms (400 of delay and 500 of
  // animation), and the description about 500 ms later.
  const [isTitleDone, setTitleDone] = useState(false);
  const [isDescriptionDone, setDescriptionDone] = useState(false);
  // A ref, since the time is only read at the press and needn't cause a render. The effect
  // replaces the 0 after mounting.
  const openedAt = useRef(0);
  const insets = useSafeAreaPadding({ top: 0 });

  // The empty list keeps later renders from counting the same sign-up again.
  useEffect(() => {
    openedAt.current = Date.now();
    sendAttributionEvent(ADJUST_EVENT.REGISTER_SUCCESS);
    newEventLog('sign_up');
    trackingScreen(SCREEN);
  }, []);
  // Beneath lies the form of an account that exists by now.
  useBlockBack();

  const onPressLogin = () => {
    trackPress(SCREEN, 'sign_in');
    // Has to come before `goOn`, whose answers stop this action.
    monitoring.startAction(START_LEARNING, { service });
    // Opened at 10000 and pressed at 14500, the screen reports 4500 ms.
    trackingUserEngagement({ engagement_time_msec_success: Date.now() - openedAt.current });
    goOn();
  };

  return (
    <View style={[styles.screen, insets]}>
      <StatusBar style="light" />
      <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
        <Image source={Images.img_success} style={styles.picture} contentFit="cover" />
        <View style={styles.texts}>
          <ElementAnimation delay={400} duration={500} onAnimationDone={() => setTitleDone(true)}>
            <Text accessibilityRole="header" size={40} weight="bold" style={styles.title}>
              Đăng ký thành công!
            </Text>
          </ElementAnimation>
          <ElementAnimation
            isShow={isTitleDone}
            duration={500}
            onAnimationDone={() => setDescriptionDone(true)}
          >
            <GlobalLookupHighlightText size={16} style={styles.description} customLookup={LOOKUP}>
              {params?.customData?.description}
            </GlobalLookupHighlightText>
          </ElementAnimation>
        </View>
      </ScrollView>
      <ElementAnimation isShow={isDescriptionDone} duration={400} containerStyle={styles.footer}>
        <GlobalButton
          isLinear
          useShadow
          text="Vào học ngay"
          isLoading={isBusy}
          containerStyle={styles.button}
          onPress={onPressLogin}
        />
      </ElementAnimation>
    </View>
  );
}

/** Welcomes a learner who has just made an account. */
export default function RegisterSuccess() {
  // The hooks live in `Welcome` and not here, so that an error they throw while rendering falls
  // inside the boundary.
  return (
    <GlobalErrorBoundries fallBackComponent={Broken}>
      <Welcome />
    </GlobalErrorBoundries>
  );
}

/**
 * Made once, outside the component, so that each render passes on the same object.
 */
const LOOKUP = { JadeGreen: { ...Fonts.BeVietnamProBold, color: CommonColors.jade_green1 } };

/** Width by height of the picture. */
const PICTURE_RATIO = 750 / 658;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  picture: { width: '100%', aspectRatio: PICTURE_RATIO },
  texts: { padding: ratioW(24), gap: ratioH(16) },
  title: {
    // Narrow enough to keep the last two words together.
    paddingHorizontal: ratioW(24),
    lineHeight: ratioW(50),
    textAlign: 'center',
    color: CommonColors.text1,
  },
  description: { lineHeight: ratioW(26), textAlign: 'center', color: CommonColors.text2 },
  footer: { paddingHorizontal: ratioW(24), paddingVertical: ratioH(16) },
  button: { width: '100%' },
});
