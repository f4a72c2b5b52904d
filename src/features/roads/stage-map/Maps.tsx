import { StatusBar } from 'expo-status-bar';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { AnimationRegistry } from '#/assets/animations';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { BrokenPage } from '#/components/failures/BrokenPage';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { Text } from '#/components/Text';
import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { finishOnboard } from '#/features/account/accounts/store/actions';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { navigate, setRoot } from '#/services/navigation';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { MapBackground } from './MapBackground';
import { MapStageList } from './MapStageList';
import { useMapStages } from './use-map-stages';

/** Whether the map shows the vocabulary road that has its own screen outside the Learn tab. */
const useOnlyTuVung = () => useSelector(({ ab }) => ab.abTestingTuVung === 'B' || ab.isFocusTuVung);

function StageMap() {
  const scrollViewRef = useRef<ScrollView>(null);
  const [height, setHeight] = useState(0);
  const isOnlyTuVung = useOnlyTuVung();
  const stages = useMapStages(isOnlyTuVung);

  return (
    <ScrollView
      ref={scrollViewRef}
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
      onContentSizeChange={(_, size) => setHeight(size)}
    >
      <MapBackground height={height} />
      <MapStageList lsStage={stages} isOnlyTuVung={isOnlyTuVung} scrollViewRef={scrollViewRef} />
      <View style={styles.end}>
        <AnimationPlayer source={AnimationRegistry.trophy} speed={0.75} style={styles.trophy} />
        <Text size={18} weight="medium" style={styles.promise}>
          THE LUMORA giúp bạn đạt trình độ tiếng Anh B1, tăng ít nhất 200 điểm TOEIC mở rộng cơ hội
          nghề nghiệp
        </Text>
      </View>
    </ScrollView>
  );
}

/** The map of the vocabulary road, with its stages. */
export default function Maps() {
  const dispatch = useDispatch();
  const isFinishOnboard = useSelector(({ user }) => user.isFinishOnboard);
  const isOnlyTuVung = useOnlyTuVung();

  function begin() {
    if (!isFinishOnboard) dispatch(finishOnboard({ data: { isFinishOnboard: true } }));
    if (isOnlyTuVung) navigate(SCREEN_NAME.HOME_WORD_SCREEN);
    else setRoot(STACK_NAME.BOTTOM_TAB);
  }

  return (
    <View style={styles.screen}>
      <StatusBar style="light" />
      <GlobalErrorBoundries fallBackComponent={BrokenPage}>
        <StageMap />
      </GlobalErrorBoundries>
      <View style={styles.footer}>
        <GlobalButton isLinear text="Bắt đầu" activeOpacity={0.8} onPress={begin} />
      </View>
    </View>
  );
}

/** The heights of the trophy and of the sky above it, into which the trophy's rays fade. */
const [TROPHY, SKY] = [ratioW(310), ratioW(74)];

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white1 },
  // If there are only a few stages, the trophy is still at the bottom of the screen.
  content: { flexGrow: 1, justifyContent: 'space-between' },
  // The padding keeps the button from covering the text on the trophy.
  end: { marginTop: -30 - SKY, paddingBottom: ratioW(80), pointerEvents: 'none' },
  trophy: { width: '100%', height: SKY + TROPHY },
  promise: {
    position: 'absolute',
    top: SKY + TROPHY / 2,
    alignSelf: 'center',
    // Phones ignore `maxWidth` when they compute the height of an absolutely positioned text.
    width: ratioW(258),
    lineHeight: ratioW(24),
    color: CommonColors.white,
    textAlign: 'center',
  },
  footer: {
    position: 'absolute',
    bottom: 48 - CommonSize.heightBottomWithoutIphoneX,
    alignSelf: 'center',
  },
});
