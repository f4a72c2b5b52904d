import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Loading } from '#/components/loaders/Loading';
import { ScreenContent } from '#/components/ScreenContent';
import { showFailure } from '#/components/toasts/show-failure';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';
import type { IpaOutline } from '#/features/sounds/pronunciation/newer-course';
import { useBlockBack } from '#/hooks/back-press';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { useOpening } from '#/store/use-opening';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';
import type { Id } from '#/utils/id';

import { playableItems } from '../lesson/items';
import { getDetailLessonIpa, getOutlineIpa } from '../requests';
import { LevelLearn } from './LevelLearn';
import { OutlineHeader } from './OutlineHeader';

/**
 * The outline of a lesson of the newer pronunciation course. It stays open beneath the lesson. When the
 * learner returns, it reloads to show what is done.
 */
function OutlineIpaScreen({ data, lesson_id }: { data?: IpaOutline; lesson_id?: Id }) {
  const [outline, setOutline] = useState(data);
  const [askOutline, isRefreshing] = useRequest(getOutlineIpa);
  const [askLesson, isStarting] = useOpening(getDetailLessonIpa);
  const isWaiting = isStarting || isRefreshing;
  const { paddingBottom } = useSafeAreaPadding();
  useBlockBack();

  const load = () => askOutline({ data: { lesson_id }, onSuccess: setOutline });
  const isFresh = useRef(!!data);
  const refresh = useEffectEvent(() => {
    if (!isFresh.current) load();
    isFresh.current = false;
  });
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) refresh();
  }, [isFocused]);

  function start() {
    if (isWaiting) return;
    trackPress(SCREEN_TRACKING.TEST_IPA_SCREEN, 'start_ipa_new');
    askLesson({
      data: { lesson_id },
      onSuccess(lesson) {
        if (playableItems(lesson).length) navigate(SCREEN_NAME.IPA_STACK, { data: lesson });
        else showError({});
      },
      onFail: showFailure,
    });
  }

  if (!outline) {
    return (
      <View style={styles.screen}>
        <ScreenContent isLoading={isRefreshing} isFailed onReload={load} />
      </View>
    );
  }
  return (
    <View style={styles.screen}>
      <ScrollView bounces={false}>
        <OutlineHeader outline={outline} />
        {outline.groups?.map((group, index) => (
          <LevelLearn key={index} {...group} />
        ))}
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: paddingBottom + ratioW(16) }]}>
        <GlobalButton
          isLinear
          text={outline.button_text || 'Bắt đầu học'}
          containerStyle={styles.button}
          onPress={start}
        />
      </View>
      {isWaiting && <Loading style={styles.cover} />}
    </View>
  );
}

export default lessonScreen(SCREEN_NAME.OUTLINE_IPA_SCREEN, OutlineIpaScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white1 },
  footer: {
    alignItems: 'center',
    paddingTop: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 -2px 12px ${CommonColors.shadow4}`,
  },
  button: { width: ratioW(247) },
  // Lets presses pass through the loading overlay to the back arrow, which is the only way back if the
  // connection is slow.
  cover: { pointerEvents: 'none' },
});
