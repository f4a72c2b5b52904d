import { createRef, useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

interface Handle {
  handleComponent: () => void;
}
export const progressStepsRef = createRef<Handle>();

interface Props {
  totalSteps: number;
  currentStep: number;
  isShowTotal?: boolean;
  /** The style of every segment. */
  styleSteps?: StyleProp<ViewStyle>;
  /** The style of the segments up to the current step. They are green by default. */
  styleCurrentStep?: StyleProp<ViewStyle>;
  ref?: Ref<Handle>;
}

/** A progress bar with a segment for each step. */
export function ProgressStepsIndicator({
  totalSteps,
  currentStep,
  isShowTotal = false,
  styleSteps,
  styleCurrentStep = styles.done,
  ref,
}: Props) {
  useImperativeHandle(ref, () => ({ handleComponent() {} }), []);
  const steps = Array.from({ length: Math.max(totalSteps, 0) }, (_, index) => index + 1);

  return (
    <View style={styles.row}>
      <View style={styles.bar}>
        {steps.map((step) => (
          <View
            key={step}
            style={[
              styles.step,
              styleSteps,
              step <= currentStep && styleCurrentStep,
              step === 1 && styles.first,
              step === totalSteps && styles.last,
            ]}
          />
        ))}
      </View>
      {isShowTotal && (
        <Text size={14} weight="semibold" style={styles.count}>
          {`${currentStep}/${totalSteps}`}
        </Text>
      )}
    </View>
  );
}

const ROUND = 15;

const styles = StyleSheet.create({
  row: {
    width: CommonSize.srcWidth,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(4),
  },
  bar: { width: ratioW(315), flexDirection: 'row' },
  step: { flex: 1, height: 3, marginHorizontal: 1, backgroundColor: '#CCCCCC' },
  done: { backgroundColor: 'rgba(37, 208, 164, 1)' },
  first: { borderTopLeftRadius: ROUND, borderBottomLeftRadius: ROUND },
  last: { borderTopRightRadius: ROUND, borderBottomRightRadius: ROUND },
  count: { color: CommonColors.white },
});
