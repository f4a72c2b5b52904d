import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { screen } from '#/components/screen';
import { TapShield } from '#/components/TapShield';
import { SCREEN_NAME } from '#/constants/route-names';
import { useDueEvent } from '#/hooks/due-event';
import { useLeaveOnce } from '#/hooks/leave-once';
import { goBack, replace } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { ratioW } from '#/theme/scale';

import { ButtonNewYear } from '../ButtonNewYear';
import { HeaderNewYear } from '../HeaderNewYear';
import type { YearEndReview } from '../records';
import { Backdrop } from './Backdrop';
import { LineCircle } from './LineCircle';
import { ParameterListCard } from './ParameterListCard';
import { CLOSED, turnPages } from './turn-pages';

/** How far the pages rise when they appear, in points. */
const RISE = 40;

/** The learner's year, with one figure on each page. */
function ParameterListScreen({ data }: { data: YearEndReview }) {
  const { review_elements: elements = [] } = data;
  const [state, send] = useReducer(turnPages, CLOSED);
  useDueEvent(elements.length ? state.steps[0] : undefined, send);
  const { page, isOpen, hasDots, hasButton, canGoOn } = state;
  const name = `tet_review_${page + 1}`;

  useEffect(() => {
    if (isOpen) trackingScreen(name);
  }, [isOpen, name]);

  const leave = useLeaveOnce((way: () => void) => way());

  function handleNext() {
    trackPress(name, 'tet_review_next');
    if (page < elements.length - 1) send(page + 1);
    else leave(() => replace(SCREEN_NAME.SUMMARY_NEW_YEAR_SCREEN, { data }));
  }

  function handleBack() {
    trackPress(name, 'tet_review_back');
    if (page) send(page - 1);
    else leave(goBack);
  }

  return (
    <View style={styles.screen}>
      {useIsFocused() && <StatusBar hidden />}
      <Backdrop />
      <ElementAnimation isShow={isOpen} customValueTranslateY={RISE}>
        <ParameterListCard data={elements} state={state} />
      </ElementAnimation>
      <ElementAnimation isShow={hasDots} customValueTranslateY={RISE} containerStyle={styles.dots}>
        <LineCircle length={elements.length} indexFocus={page} />
      </ElementAnimation>
      <ElementAnimation isShow={hasButton}>
        <ButtonNewYear disabled={!canGoOn} onPress={handleNext} />
      </ElementAnimation>
      <HeaderNewYear isIconBack onPressLeft={handleBack} />
      {/* Keeps the second tap of a double tap from turning another page. */}
      <TapShield key={page} />
    </View>
  );
}

export default screen(SCREEN_NAME.PARAMETER_LIST_SCREEN, ParameterListScreen, ['data']);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dots: { height: ratioW(10), marginTop: ratioW(20), marginBottom: ratioW(30) },
});
