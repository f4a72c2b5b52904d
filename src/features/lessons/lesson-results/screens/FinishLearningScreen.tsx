import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Images } from '#/assets/images';
import { BrokenPart } from '#/components/failures/BrokenPart';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { useRatingApp } from '#/features/feedback/ratings/finished-activities';
import { TYPE_RATING } from '#/features/feedback/ratings/logic/rules';
import { useBlockBack } from '#/hooks/back-press';
import { Image } from '#/platform/drawing/image';
import { trackingScreen } from '#/services/tracking';
import { reloadRoad } from '#/store/flags';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { FeastPicture } from '../components/FeastPicture';
import { LearnedWords } from '../components/LearnedWords';
import { PopIn } from '../components/PopIn';
import { overList, ResultFooter } from '../components/ResultFooter';
import type { FinishLearningParams } from '../route-params';
import { useHandOver } from '../use-hand-over';

/**
 * How long the footer takes to fade in, in milliseconds. Until then its button is disabled, so that taps
 * left over from the last exercise don't skip the result.
 */
const FOOTER_FADE_MS = 1500;

/** The end of a word or phrase lesson: what has been learned, and the way on. */
function FinishLearningScreen(lesson: FinishLearningParams) {
  const dispatch = useDispatch();
  const top = useNavPadding();
  const [isActive, setActive] = useState(false);
  const { handOver, isWaiting } = useHandOver(lesson);

  useBlockBack();
  useEffect(() => void dispatch(reloadRoad()), [dispatch]);
  useRatingApp(TYPE_RATING.OT, lesson.isPractice, () =>
    trackingScreen('pu_rating', lesson.isPractice ? 'on_tap' : SCREEN_TRACKING.LEARN_FEED),
  );

  return (
    <View style={styles.screen}>
      <FeastPicture style={{ height: top + ratioH(220) }}>
        <PopIn>
          <Image source={Images.img_words_learned} style={styles.quibo} aria-hidden />
        </PopIn>
      </FeastPicture>
      <Text accessibilityRole="header" size={22} weight="bold" style={styles.title}>
        Các từ bạn đã học xong
      </Text>
      {/* Only the list is inside the error boundary, so the button stays if the list fails. Back is
          blocked, so there is no other way out. */}
      <GlobalErrorBoundries fallBackComponent={BrokenPart}>
        <LearnedWords lesson={lesson} />
      </GlobalErrorBoundries>
      <ElementAnimation
        isShow
        duration={FOOTER_FADE_MS}
        customValueTranslateY={0}
        containerStyle={overList}
        onAnimationDone={() => setActive(true)}
      >
        <ResultFooter
          text="Hoàn thành"
          disabled={!isActive}
          isLoading={isWaiting}
          onPress={handOver}
        />
      </ElementAnimation>
    </View>
  );
}

export default screen(SCREEN_NAME.FINISH_LEARNING_SCREEN, FinishLearningScreen);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  quibo: { width: ratioH(260), height: ratioH(170), marginBottom: ratioH(24) },
  title: {
    marginTop: ratioH(20),
    marginBottom: ratioH(10),
    lineHeight: ratioW(32),
    textAlign: 'center',
  },
});
