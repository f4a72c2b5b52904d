import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useDispatch } from 'react-redux';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { keepPicture } from '#/components/graphics/keep-picture';
import { offerPicture } from '#/components/graphics/offer-picture';
import { useTimeline } from '#/components/graphics/Staged';
import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';
import { settings } from '#/constants/settings';
import { updateStatusNewYearProfile } from '#/features/account/new-year/store/actions';
import { useLeaveOnce } from '#/hooks/leave-once';
import { useOneAtATime } from '#/hooks/one-at-a-time';
import { goBack } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { ratioW } from '#/theme/scale';

import { ButtonNewYear } from '../ButtonNewYear';
import { HeaderNewYear } from '../HeaderNewYear';
import type { YearEndReview } from '../records';
import { saveReviewAction } from '../requests';
import { SHARE_BOTTOM, SHARE_HEIGHT, STAGES, SummaryCard } from './SummaryCard';

const SCREEN = 'tet_review_5';
const FILE_NAME = 'nhin-lai-2023';
const MESSAGE = "Sau 1 năm học tiếng Anh, mình đã biến 'thách thức' thành 'thành tựu' rồi nè!";

/** The end of the review: the learner's year on one card, which they can save and share. */
function SummaryNewYearScreen({ data }: { data: YearEndReview }) {
  const dispatch = useDispatch();
  const card = useRef<View>(null);
  const [run, running] = useOneAtATime<'download' | 'share'>();
  const [time, isOver] = useTimeline({ length: STAGES.button.to, duration: STAGES.button.to });
  // Fades in the share button. Unlike a `Staged` element, the button can be pressed before it is visible.
  const appearing = useAnimatedStyle(() => ({
    opacity: interpolate(time.get(), [STAGES.button.from, STAGES.button.to], [0, 1]),
  }));

  useEffect(() => {
    dispatch(saveReviewAction({ data: { user_action: 'FINISHED_REVIEW' } }));
    dispatch(updateStatusNewYearProfile({ data: { isReadNewYear: true } }));
    trackingScreen(SCREEN);
  }, [dispatch]);

  const leave = useLeaveOnce(() => {
    goBack();
    trackPress(SCREEN, 'tet_review_exit');
  });

  function share() {
    trackPress(SCREEN, 'tet_review_share');
    return offerPicture({
      view: card,
      fileName: FILE_NAME,
      format: 'jpg',
      title: data.description || 'Chiến thần học tập',
      message: `${MESSAGE} ${settings.SHARE_HASHTAGS}`,
    });
  }

  function download() {
    trackPress(SCREEN, 'tet_review_download');
    return keepPicture({ view: card, fileName: FILE_NAME, success: 'Tải ảnh thành công!' });
  }

  return (
    <View style={styles.screen}>
      {useIsFocused() && <StatusBar hidden />}
      <SummaryCard ref={card} data={data} time={time} />
      <Animated.View style={[styles.share, appearing]}>
        <ButtonNewYear
          title="Chia sẻ"
          isLoading={running === 'share'}
          style={styles.button}
          onPress={() => run('share', share)}
        />
      </Animated.View>
      <ElementAnimation isShow={isOver} containerStyle={styles.header}>
        <HeaderNewYear
          isSaving={running === 'download'}
          onPressLeft={leave}
          onPressRight={() => run('download', download)}
        />
      </ElementAnimation>
    </View>
  );
}

export default screen(SCREEN_NAME.SUMMARY_NEW_YEAR_SCREEN, SummaryNewYearScreen, ['data']);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  share: {
    position: 'absolute',
    bottom: SHARE_BOTTOM,
    alignSelf: 'center',
  },
  button: { width: ratioW(186), height: SHARE_HEIGHT },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
});
