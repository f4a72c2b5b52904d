import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { screen } from '#/components/screen';
import { useStayInApp } from '#/components/stay-in-app';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { getProfileUser } from '#/features/account/accounts/requests/profile';
import { useLeadOn } from '#/hooks/lead-on';
import { GlobalVariable } from '#/services/global-variable';
import { replace } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { useFirstLesson } from '../first-lesson';
import type { LearningPathResult } from '../records';
import { CustomCircleProgress, fillingTime, TEXT_MS } from './CustomCircleProgress';
import { ItemSituation } from './ItemSituation';

/** How long the full ring stays on screen, in milliseconds. */
const REST_MS = 1500;

/** Shows an animation as if the learning path were being built, and then opens the next screen. */
function CircularProgressScreen({ data }: { data?: LearningPathResult }) {
  const { title, personalized_texts: texts = [], screen_situation_intro } = data ?? {};
  const dispatch = useDispatch();
  const [openFirstLesson] = useFirstLesson();
  const [isBuilt, setBuilt] = useState(false);
  const insets = useSafeAreaPadding();
  useStayInApp();

  useEffect(() => {
    // The answers may have changed the profile.
    if (GlobalVariable.accessToken) dispatch(getProfileUser({}));
    trackingScreen('onboard_loading');
  }, [dispatch]);

  const time = fillingTime(texts.length) + REST_MS;
  useEffect(() => {
    const timer = setTimeout(() => setBuilt(true), time);
    return () => clearTimeout(timer);
  }, [time]);

  useLeadOn(isBuilt, () => {
    if (screen_situation_intro) {
      replace(SCREEN_NAME.REGISTRATION_PROPOSAL_SCREEN_FLOW_B, { data: screen_situation_intro });
    } else if (GlobalVariable.accessToken) openFirstLesson();
    else replace(SCREEN_NAME.REGISTRATION_PROPOSAL_SCREEN);
  });

  return (
    <View style={[styles.screen, insets]}>
      <StatusBar style="dark" />
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <CustomCircleProgress texts={texts.length} />
        {!!title && (
          <Text accessibilityRole="header" size={20} weight="semibold" style={styles.title}>
            {title}
          </Text>
        )}
        <View style={styles.rows}>
          {texts.map(({ text }, index) => (
            <ItemSituation key={index} text={text} wait={TEXT_MS * index} />
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

export default screen(SCREEN_NAME.CIRCULAR_PROGRESS_SCREEN, CircularProgressScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioH(32),
    paddingVertical: ratioH(32),
    paddingHorizontal: ratioW(32),
  },
  title: { lineHeight: ratioW(28), textAlign: 'center' },
  rows: { alignSelf: 'stretch', gap: ratioW(12) },
});
