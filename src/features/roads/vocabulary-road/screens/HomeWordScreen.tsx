import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import {
  ModalHighLight,
  type HighLightHandle,
} from '#/features/course/learn-feed/components/ModalHighLight';
import { vocabularyOnlyRoad } from '#/features/course/learn-feed/roads';
import { updateFocusTuVung } from '#/features/course/learn-feed/store/actions';
import { useBlockBack } from '#/hooks/back-press';
import { goBack } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';
import { useSafeAreaPadding } from '#/theme/sizes';

import { VocabularyRoad } from '../home/VocabularyRoad';
import { ModalPratice, type PraticeHandle } from '../review/ModalPratice';

/** The vocabulary road on a screen outside the Learn tab. The tab may show either road at the same time. */
export default function HomeWordScreen() {
  const dispatch = useDispatch();
  const highLight = useRef<HighLightHandle>(null);
  const pratice = useRef<PraticeHandle>(null);
  const { paddingBottom } = useSafeAreaPadding();

  useBlockBack();
  useFocusEffect(useCallback(() => trackingScreen(SCREEN_TRACKING.LEARN_FEED), []));

  useEffect(() => {
    dispatch(updateFocusTuVung({ data: { isFocusTuVung: true } }));
    trackingScreen(SCREEN_TRACKING.GYM_TO_VOCABULARY);
    return () => void dispatch(updateFocusTuVung({ data: { isFocusTuVung: false } }));
  }, [dispatch]);

  return (
    <View style={styles.screen}>
      <GlobalNewHeader
        title="Lộ trình từ vựng"
        iconLeft={<Icon name="left" />}
        onPressLeft={goBack}
        containerStyle={styles.header}
      />
      <VocabularyRoad
        road={vocabularyOnlyRoad}
        modalHighLightRef={highLight}
        covered={paddingBottom}
      />
      <ModalPratice ref={pratice} />
      <ModalHighLight ref={highLight} onHidden={() => pratice.current?.onShow()} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#F1F1F1' },
  // The stage's title below has a padding of 8, so the whole space is 25.
  header: { marginBottom: 17 },
});
