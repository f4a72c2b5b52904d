import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { Loading } from '#/components/loaders/Loading';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';
import { useOpening } from '#/store/use-opening';
import { useReply } from '#/store/use-reply';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';
import type { Id } from '#/utils/id';

import { getListCertificate, getTestLock } from '../requests';
import { CertificateTestItem } from './CertificateTestItem';
import { ModalNeeding, type NeedingHandle } from './ModalNeeding';

/** Lists the spoken tests, and explains why some are still locked. */
export default function ListTestingCertificateScreen() {
  const { paddingBottom } = useSafeAreaPadding();
  const needing = useRef<NeedingHandle>(null);
  // Reloads the list when the learner comes back, because taking a test changes its status.
  const { reply: list, isBusy, frame } = useReply(getListCertificate, undefined, useIsFocused());
  const [askLock, isAskingLock] = useOpening(getTestLock);

  function handleShowNeedingPopup(test_id: Id) {
    askLock({
      data: { test_id },
      onSuccess: (popup) => needing.current?.handleShow(popup),
      onFail: showFailure,
    });
  }

  const sections = (list?.groups ?? []).map(({ title, tests = [] }) => ({ title, data: tests }));
  const history = list?.has_test_result
    ? {
        iconRight: (
          <Text size={12} weight="semibold" style={styles.history}>
            Xem lại kết quả
          </Text>
        ),
        labelRight: 'Xem lại kết quả',
        onPressRight: () => navigate(SCREEN_NAME.EXAM_HISTORY_SCREEN),
      }
    : {};

  return (
    <View style={styles.screen}>
      <GlobalNewHeader
        iconLeft={<Icon name="arrow-left" />}
        onPressLeft={leaveScreen}
        {...history}
      />
      {/* Only this part waits for the reply, so the back button above works even if the reply is slow. */}
      <View style={styles.body}>
        <ScreenContent {...frame} isEmpty={!sections.length} hasWayOut={false}>
          <SectionList
            sections={sections}
            initialNumToRender={50}
            stickySectionHeadersEnabled={false}
            showsVerticalScrollIndicator={false}
            keyExtractor={({ test_id }) => String(test_id)}
            contentContainerStyle={[styles.list, { paddingBottom: paddingBottom + ratioW(24) }]}
            renderSectionHeader={({ section }) => (
              <Text accessibilityRole="header" size={20} weight="semibold" style={styles.title}>
                {section.title}
              </Text>
            )}
            renderItem={({ item }) => (
              <CertificateTestItem item={item} handleShowNeedingPopup={handleShowNeedingPopup} />
            )}
          />
        </ScreenContent>
        {((list && isBusy) || isAskingLock) && <Loading />}
      </View>
      <ModalNeeding ref={needing} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white1 },
  body: { flex: 1 },
  history: {
    paddingVertical: ratioW(6),
    paddingHorizontal: ratioW(12),
    borderRadius: ratioW(16),
    overflow: 'hidden',
    color: CommonColors.jade_green,
    backgroundColor: CommonColors.white,
  },
  list: { alignItems: 'center', gap: ratioW(12) },
  title: { width: ratioW(343), marginTop: ratioW(12), lineHeight: ratioW(28) },
});
