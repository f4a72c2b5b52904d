import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { useFlows } from '#/features/course/learn-feed/flows';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { monitoring } from '#/services/monitoring';
import { getPreviousRoute } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { hitSlop, useSafeAreaPadding } from '#/theme/sizes';

import type { SituationOutlineParams } from '../situations';
import { latestTopic } from '../ways/latest-topic';
import { CharacterInformation } from './CharacterInformation';
import { RIGHT_CHARACTER_INFORMATION, useEntrance, WIDTH_CHARACTER_INFORMATION } from './entrance';
import { HeaderPicture } from './HeaderPicture';
import { IntroSound } from './IntroSound';
import { leaveOutline } from './leave-outline';
import { SituationText } from './SituationText';
import { useSituation } from './use-situation';
import { useWaysOn } from './use-ways-on';

/** Runs the outline's entrance animation, and reports to monitoring how long it takes. */
function useWatchedEntrance() {
  const entrance = useEntrance();
  const { hasArrived } = entrance;
  const [attributes] = useState(() => ({
    service: DD_RUM_SERVICE.QUIBO_GPT,
    interaction_reason: 'quibo_outline_animation',
    source: getPreviousRoute(),
  }));

  useEffect(() => {
    if (hasArrived) return undefined;
    monitoring.startView('quibo_outline', attributes);
    return () => monitoring.stopView('quibo_outline', attributes);
  }, [hasArrived, attributes]);
  return entrance;
}

/**
 * Shows a situation before the learner talks it through. Talks with the tutor start here, except those in
 * situations that learners have made up.
 */
function SituationOutline(params: Partial<SituationOutlineParams>) {
  const { item = {}, isFromLearnfeed } = params;
  const isFocused = useIsFocused();
  const { panel, character, hasArrived } = useWatchedEntrance();
  const { situation, hasFailed, noteJoined } = useSituation(params);
  const { outline } = situation ?? {};
  const ways = useWaysOn(params, situation ?? {}, noteJoined);
  const { isLearningEnergy } = useFlows();
  const { paddingTop, paddingBottom } = useSafeAreaPadding();
  const leave = useLeaveOnce(() => leaveOutline(params));
  useBlockBack();
  useEffect(() => {
    if (isFocused) trackingScreen(SCREEN_TRACKING.OUTLINE_AI);
  }, [isFocused]);
  useEffect(() => {
    latestTopic.id = outline?.id;
  }, [outline?.id]);

  const hasOwnPicture = isFromLearnfeed || isLearningEnergy;
  const picture = (!hasOwnPicture && item.thumbnail) || outline?.thumbnail;

  return (
    <View style={styles.screen}>
      {isFocused && <StatusBar style="light" />}
      <HeaderPicture id={item.id} uri={picture} />
      <Pressable
        label="Quay lại"
        hitSlop={hitSlop}
        style={[styles.back, { top: paddingTop + ratioW(8) }]}
        onPress={leave}
      >
        <Icon name="arrow-left" size={ratioW(22)} color={CommonColors.white} />
      </Pressable>
      {!!outline?.character?.name && (
        <Animated.View style={[styles.character, character]}>
          <CharacterInformation data={outline.character} isRunAnimation={hasArrived} />
        </Animated.View>
      )}
      <Animated.View style={[styles.panel, { paddingBottom }, panel]}>
        {hasFailed ? (
          <Failure />
        ) : (
          <>
            <ScreenContent isLoading={!outline} hasWayOut={false}>
              {outline && <SituationText outline={outline} />}
            </ScreenContent>
            <View style={styles.footer}>
              {outline?.has_sample && <SampleButton onPress={ways.handleSentencePattern} />}
              <GlobalButton
                isLinear
                text="Bắt đầu"
                disabled={!outline}
                containerStyle={styles.button}
                onPress={ways.handleStart}
              />
            </View>
          </>
        )}
      </Animated.View>
      {!!outline?.intro_audio && <IntroSound uri={outline.intro_audio} hasArrived={hasArrived} />}
      {ways.notice}
    </View>
  );
}

export default lessonScreen(SCREEN_NAME.SITUATION_OUTLINE, SituationOutline);

function Failure() {
  const goBack = useLeaveOnce(leaveScreen);
  return (
    <>
      <View style={styles.failure}>
        <Text size={16}>Không có dữ liệu</Text>
      </View>
      <View style={styles.footer}>
        <GlobalButton isLinear text="Quay lại" containerStyle={styles.button} onPress={goBack} />
      </View>
    </>
  );
}

const SampleButton = ({ onPress }: { onPress: () => void }) => (
  <GlobalButton
    text="Mẫu câu nên dùng"
    iconLeft={<Icon name="idea" size={ratioW(20)} color={CommonColors.jade_green} />}
    containerStyle={styles.button}
    buttonTextStyle={styles.sample}
    textStyle={styles.sampleText}
    onPress={onPress}
  />
);

const CORNER = 24;
const BACK = ratioW(36);

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: CommonColors.blue1 },
  back: {
    position: 'absolute',
    left: ratioW(16),
    width: BACK,
    height: BACK,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BACK / 2,
    backgroundColor: CommonColors.peri10,
  },
  character: {
    position: 'absolute',
    top: ratioW(48),
    right: RIGHT_CHARACTER_INFORMATION,
    width: WIDTH_CHARACTER_INFORMATION,
  },
  panel: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: ratioH(606),
    borderTopLeftRadius: CORNER,
    borderTopRightRadius: CORNER,
    overflow: 'hidden',
    backgroundColor: CommonColors.white,
  },
  footer: {
    gap: ratioW(4),
    padding: ratioW(16),
    paddingTop: ratioW(8),
    boxShadow: `0 -2px 12px ${CommonColors.shadow4}`,
  },
  button: { width: '100%' },
  sample: { gap: ratioW(8) },
  sampleText: { color: CommonColors.jade_green },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
