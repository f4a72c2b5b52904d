import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { savePopup } from '#/features/course/learn-feed/save-popup';
import { useGoRetentionFlow } from '#/features/course/retention/hand-over';
import { FeastPicture } from '#/features/lessons/lesson-results/components/FeastPicture';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { useLeaveOnce } from '#/hooks/leave-once';
import { useNetworkInfo } from '#/hooks/network-info';
import { popTo, replace } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import type { RootState } from '#/store/state';
import { useReply } from '#/store/use-reply';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import type { Id } from '#/utils/id';
import { formatLink } from '#/utils/links';

import { getSummaryIpaExtend } from '../requests';
import { wayOnOf } from './ways';

const SCREEN = SCREEN_TRACKING.FINISH_IPA_NEW_SCREEN;

/** The last screen of a lesson of the newer pronunciation course. */
function ResultIpaScreen({ data }: { data?: { lesson_id?: Id } }) {
  const store = useStore<RootState>();
  const { isOffline } = useNetworkInfo();
  const lesson_id = data?.lesson_id;
  // If the learner was offline, the summary is loaded as soon as they are online again.
  const isDue = lesson_id !== undefined && !isOffline;
  const { reply: summary = {} } = useReply(getSummaryIpaExtend, { lesson_id }, isDue);
  const { isRetentionFlow, goToRetentionFlow, isFindingFlow } = useGoRetentionFlow();

  useEffect(() => trackingScreen(SCREEN), []);

  function openSurvey() {
    const { url = '', type } = summary.survey ?? {};
    const { phone, id } = store.getState().user.profile ?? {};
    replace(SCREEN_NAME.WEBVIEW_SCREEN, { url: formatLink(url, phone, id) });
    if (type) savePopup(type).catch(() => {});
  }

  const finish = useLeaveOnce(() => {
    trackPress(SCREEN, 'finish_ipa_new');
    switch (wayOnOf(summary, isRetentionFlow())) {
      case 'return flow':
        return goToRetentionFlow(() => popTo(SCREEN_NAME.LIST_IPA_SCREEN));
      case 'survey':
        return openSurvey();
      default:
        return popTo(SCREEN_NAME.LIST_IPA_SCREEN);
    }
  });

  return (
    <View style={styles.screen}>
      <FeastPicture style={styles.feast}>
        <View style={styles.star} aria-hidden>
          <Icon name="star" size={ratioW(88)} color={CommonColors.yellow} filled />
        </View>
      </FeastPicture>
      <ScrollView bounces={false} contentContainerStyle={styles.texts}>
        <Text role="heading" size={24} weight="semibold" style={styles.title}>
          {summary.title}
        </Text>
        <Text size={16} style={styles.description}>
          {summary.description}
        </Text>
      </ScrollView>
      <ResultFooter text="Hoàn thành" isLoading={isFindingFlow} onPress={finish} />
    </View>
  );
}

export default screen(SCREEN_NAME.RESULT_IPA_SCREEN, ResultIpaScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  feast: { width: '100%', aspectRatio: 375 / 229 },
  star: { position: 'absolute', top: '28%' },
  texts: { gap: ratioW(12), padding: ratioW(24) },
  title: { textAlign: 'center', color: CommonColors.gray2 },
  description: { textAlign: 'center', color: CommonColors.gray1 },
});
