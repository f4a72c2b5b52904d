import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Easing } from 'react-native-reanimated';
import { useDispatch } from 'react-redux';

import { Images } from '#/assets/images';
import { Staged, useTimeline } from '#/components/graphics/Staged';
import { FillingBar } from '#/components/progress/FillingBar';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { useBlockBack } from '#/hooks/back-press';
import { useLeadOn } from '#/hooks/lead-on';
import { Image } from '#/platform/drawing/image';
import { GlobalVariable } from '#/services/global-variable';
import { openLearnHome, replace } from '#/services/navigation';
import { reloadRoad } from '#/store/flags';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

const ENTRANCE_MS = 2500;
const FILL_MS = 1500;

/**
 * Shown after the first word lesson: tells the learner that they have a new word, then leads on without a
 * press.
 */
function CreateStageABTesting({ word }: { word?: string }) {
  const dispatch = useDispatch();
  const easing = Easing.inOut(Easing.quad);
  const [time, isThere] = useTimeline({ length: 3, duration: ENTRANCE_MS, easing });
  const [isFull, setFull] = useState(false);
  const insets = useSafeAreaPadding();
  useBlockBack();

  useLeadOn(isFull, () => {
    if (!GlobalVariable.accessToken) return replace(SCREEN_NAME.REGISTER_NOW_SCREEN);
    dispatch(reloadRoad());
    return openLearnHome();
  });

  return (
    <View style={[styles.screen, insets]}>
      <StatusBar style="light" />
      <Image source={Images.img_transition} style={styles.picture} contentFit="contain" />
      <Staged time={time} from={0} to={1}>
        <Text accessibilityRole="header" size={24} weight="semibold" style={styles.title}>
          Thật tuyệt vời!
        </Text>
      </Staged>
      <Staged time={time} from={1} to={2}>
        <Text size={18} weight="semibold" style={styles.text}>
          Kho từ vựng của bạn +1
        </Text>
      </Staged>
      <Staged time={time} from={2} to={3}>
        <Text size={16} style={styles.text}>
          {'Từ '}
          <Text size={16} weight="semibold" style={styles.word}>
            {word}
          </Text>
          {' sẽ được ôn tập dựa trên thuật toán lặp lại ngắt quãng'}
        </Text>
      </Staged>
      <Staged time={time} from={2.8} to={3} style={styles.bar}>
        <FillingBar duration={FILL_MS} isStarted={isThere} onFull={() => setFull(true)} />
      </Staged>
    </View>
  );
}

export default screen(SCREEN_NAME.CREATE_STAGE_ABTESTING_SCREEN, CreateStageABTesting);

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioH(12),
    paddingHorizontal: ratioW(24),
    backgroundColor: CommonColors.blue1,
  },
  picture: { flexShrink: 1, width: ratioW(297), height: ratioW(215), marginBottom: ratioH(24) },
  title: { lineHeight: ratioW(32), color: CommonColors.white, textAlign: 'center' },
  text: { lineHeight: ratioW(24), color: CommonColors.white, textAlign: 'center' },
  word: { color: CommonColors.jade_green1 },
  bar: { marginTop: ratioH(12) },
});
