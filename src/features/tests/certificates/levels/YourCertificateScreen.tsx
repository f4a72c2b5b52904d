import { useEffect, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { trackingScreen } from '#/services/tracking';
import { useReply } from '#/store/use-reply';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { requestTestLevelCertificates } from '../requests';
import { Banner } from './Banner';
import { LevelEntry } from './LevelEntry';
import { ModalConditionOfAchievement, type ConditionsHandle } from './ModalConditionOfAchievement';

/** Lists the certificates of all levels, and the learner's progress towards each. */
export default function YourCertificateScreen() {
  const { paddingBottom } = useSafeAreaPadding();
  const conditions = useRef<ConditionsHandle>(null);
  const { reply, frame } = useReply(requestTestLevelCertificates, undefined);

  useEffect(() => trackingScreen(SCREEN_TRACKING.MY_CERTIFICATE), []);

  const { certificates = [], description_banner } = reply ?? {};
  return (
    <View style={styles.screen}>
      <GlobalHeader
        title="Chứng chỉ của bạn"
        iconLeft={<Icon name="x" color={CommonColors.gray4} />}
        labelLeft="Đóng"
        onPressLeft={leaveScreen}
      />
      <ScreenContent {...frame} isEmpty={!certificates.length} hasWayOut={false}>
        <FlatList
          data={certificates}
          keyExtractor={(_, index) => String(index)}
          bounces={false}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingBottom }}
          ListHeaderComponent={<Banner text={description_banner} />}
          ItemSeparatorComponent={Separator}
          renderItem={({ item }) => (
            <LevelEntry
              level={item}
              handleClickItem={item.elements && (() => conditions.current?.onShow(item))}
            />
          )}
        />
      </ScreenContent>
      <ModalConditionOfAchievement ref={conditions} />
    </View>
  );
}

const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  separator: {
    height: StyleSheet.hairlineWidth,
    marginHorizontal: ratioW(16),
    backgroundColor: CommonColors.gray9,
  },
});
