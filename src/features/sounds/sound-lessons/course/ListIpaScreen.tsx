import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { Loading } from '#/components/loaders/Loading';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import type { IpaLessonList } from '#/features/sounds/pronunciation/course';
import { useLeaveOnce } from '#/hooks/leave-once';
import { trackingScreen } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { getListIPA } from '../requests';
import { HeaderList } from './HeaderList';
import { ItemIPA } from './ItemIPA';
import { ItemPlaceholders } from './ItemPlaceholders';
import { useOutline } from './use-outline';

/**
 * Loads the list whenever the screen comes into view. The old list stays visible until the reply arrives.
 */
function useLessonList() {
  const isFocused = useIsFocused();
  const [request, isBusy] = useRequest(getListIPA);
  /** Undefined before the first reply, and null if the last request failed. */
  const [list, setList] = useState<IpaLessonList | null>();

  const load = () =>
    request({
      onSuccess: setList,
      onFail({ message }) {
        setList(null);
        showError({ title: message || 'Vui lòng thử lại' });
      },
    });
  const show = useEffectEvent(() => {
    if (isFocused) load();
  });
  useEffect(() => show(), [isFocused]);

  return { list, isLoading: !list && (isBusy || list === undefined), load };
}

/** The sounds of the course, each with the three parts of its lesson. */
export default function ListIpaScreen() {
  const { list, isLoading, load } = useLessonList();
  const { ipa_lessons: lessons = [], extend_ipa: banner = {} } = list ?? {};
  const { openOutline, isOpening } = useOutline(banner.lesson_id);
  const leave = useLeaveOnce(leaveScreen);
  const { paddingBottom } = useSafeAreaPadding();
  useEffect(() => trackingScreen(SCREEN_TRACKING.IPA_SCREEN), []);

  return (
    <View style={styles.screen}>
      <GlobalNewHeader title="IPA" iconLeft={BACK} onPressLeft={leave} isShowLine />
      <ScreenContent
        isLoading={isLoading}
        isFailed={!list}
        isEmpty={!lessons.length && !banner.lesson_id}
        onReload={load}
        hasWayOut={false}
        waiting={<ItemPlaceholders />}
      >
        <FlatList
          data={lessons}
          keyExtractor={({ id }, index) => String(id ?? index)}
          ListHeaderComponent={
            banner.lesson_id ? <HeaderList banner={banner} onPress={openOutline} /> : null
          }
          renderItem={({ item, index }) => <ItemIPA lesson={item} index={index} />}
          contentContainerStyle={[styles.list, { paddingBottom: paddingBottom + ratioW(24) }]}
        />
      </ScreenContent>
      {isOpening && <Loading />}
    </View>
  );
}

const BACK = <Icon name="arrow-left" />;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  list: { gap: ratioW(16), padding: ratioW(16) },
});
