import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { STEP_FOOT } from '#/components/steps/StepFrame';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import { ratioW } from '#/theme/scale';

import { AnswerCards, type AnswerCardsProps } from './AnswerCards';

const TOAST_STAYS = 1500;

interface Props extends Omit<AnswerCardsProps, 'isDisabled' | 'layout'> {
  toast: Ref<GlobalSmallToastHandle>;
  isLoading?: boolean;
}

/**
 * Four answer cards at the bottom of a step. Space for the toast is reserved above them, so that nothing
 * moves when it appears.
 */
export const AnswerGrid = ({ toast, isLoading, ...cards }: Props) => (
  <View style={styles.area}>
    <View style={styles.toast}>
      <GlobalSmallToast ref={toast} typeToast={3} duration={TOAST_STAYS} />
    </View>
    {isLoading ? (
      <View style={styles.placeholder}>
        <Shimmer />
      </View>
    ) : (
      <AnswerCards {...cards} isDisabled={cards.tries.isDecided} />
    )}
  </View>
);

const styles = StyleSheet.create({
  area: { paddingBottom: STEP_FOOT },
  toast: { height: ratioW(68), justifyContent: 'center' },
  placeholder: { alignSelf: 'center', width: '90%', height: ratioW(189) },
});
