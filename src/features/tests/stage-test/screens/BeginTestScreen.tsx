import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { BrokenPart } from '#/components/failures/BrokenPart';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { useBlockBack } from '#/hooks/back-press';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { partsOf, startOf } from '../logic/start';
import { Pictures } from '../pictures';
import { requestTestFinish, type StageTest } from '../requests';
import type { MissionOfStage } from '../route-params';

/**
 * The start screen of the test at the end of a stage. The test continues where the learner has paused it.
 */
function BeginTestScreen(mission: MissionOfStage) {
  const [request, isLoading] = useRequest(requestTestFinish);
  const [test, setTest] = useState<StageTest | 'failed'>();
  const isInFront = useIsFocused();

  function load() {
    request({
      data: { stage_id: mission.stage_id },
      onSuccess: setTest,
      onFail: () => setTest('failed'),
    });
  }

  useBlockBack();
  // Reloads the test when the learner comes back, because they may have answered some of its questions.
  const arrive = useEffectEvent(load);
  useEffect(() => {
    if (isInFront) arrive();
  }, [isInFront]);

  return (
    <View style={styles.screen}>
      <ScreenContent isLoading={isLoading || !test} isFailed={test === 'failed'} onReload={load}>
        {test && test !== 'failed' && (
          <GlobalErrorBoundries fallBackComponent={BrokenPart}>
            <Parts test={test} mission={mission} />
          </GlobalErrorBoundries>
        )}
      </ScreenContent>
    </View>
  );
}

export default screen('BEGIN_TEST_SCREEN', BeginTestScreen, ['level_mission_user_id']);

function Parts({ test, mission }: { test: StageTest; mission: MissionOfStage }) {
  const { paddingBottom } = useSafeAreaPadding();

  return (
    <>
      <GlobalHeader iconLeft={<Icon name="left" />} onPressLeft={leaveScreen} />
      <ScrollView bounces={false} contentContainerStyle={styles.body}>
        <Image source={Pictures.img_begin_test} style={styles.picture} aria-hidden />
        <Text accessibilityRole="header" size={24} weight="bold" style={styles.title}>
          Bạn đã sẵn sàng chưa?
        </Text>
        <Text size={16} style={styles.text}>
          Hãy đảm bảo môi trường yên tĩnh và thời gian phù hợp để hoàn thành xuất sắc bài kiểm tra
          😏
        </Text>
        <View style={styles.parts}>
          {partsOf(test).map(({ title, icon }, index) => (
            <View key={title} style={styles.part}>
              <View style={styles.icon}>
                <Icon name={icon} size={ratioW(24)} color={CommonColors.jade_green} />
              </View>
              <View style={styles.names}>
                <Text size={12} style={styles.number}>{`Phần ${index + 1}`}</Text>
                <Text size={16} weight="semibold">
                  {title}
                </Text>
              </View>
            </View>
          ))}
        </View>
      </ScrollView>
      <GlobalButton
        isLinear
        text="Bắt đầu"
        containerStyle={[styles.button, { marginBottom: paddingBottom + ratioH(16) }]}
        onPress={() => navigate(SCREEN_NAME.FINISH_TEST_SCREEN, { ...mission, ...startOf(test) })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  body: { alignItems: 'center', paddingHorizontal: ratioW(24), paddingBottom: ratioH(16) },
  picture: { width: ratioW(327), height: ratioW(220) },
  title: { marginTop: ratioH(16), textAlign: 'center', color: CommonColors.gray1 },
  text: {
    marginTop: ratioH(8),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.gray4,
  },
  parts: { alignSelf: 'stretch', marginTop: ratioH(24), gap: ratioW(12) },
  part: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    padding: ratioW(12),
    borderWidth: 1,
    borderRadius: ratioW(16),
    borderColor: CommonColors.border,
  },
  icon: {
    width: ratioW(44),
    height: ratioW(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.theme4,
  },
  names: { flex: 1, gap: ratioW(2) },
  number: { color: CommonColors.gray4 },
  button: { alignSelf: 'center', width: ratioW(327), marginTop: ratioH(8) },
});
