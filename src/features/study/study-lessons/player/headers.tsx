import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import {
  GlobalGroupLinesTestLevelV2,
  type GlobalGroupLinesTestLevelHandle,
} from '#/components/progress/GlobalGroupLinesTestLevelV2';
import { LinearProgress } from '#/components/progress/LinearProgress';
import { ReportIconButton } from '#/features/feedback/reports-and-surveys/ReportIconButton';
import { useShallowEqualSelector } from '#/store/selectors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import type { LessonData } from '../records';

interface Controls {
  onClose: () => void;
  onReport: () => void;
}

export function PlainHeader({ percent, onClose, onReport }: Controls & { percent: number }) {
  const marginTop = useNavPadding();
  const isSignedIn = useShallowEqualSelector(({ user }) => !!user.access_token);

  return (
    <View style={{ marginTop }}>
      <View style={styles.controls}>
        <HeaderIcon icon={<Icon name="x" size={ratioW(24)} />} label="Dừng học" onPress={onClose} />
        {isSignedIn && <ReportIconButton onPress={onReport} />}
      </View>
      <View style={styles.bar}>
        <LinearProgress
          isGradient
          progress={percent}
          width="100%"
          height={ratioW(4)}
          unfilledColor="#E2E9FE"
          animationConfig={{ duration: 1000 }}
        />
      </View>
    </View>
  );
}

interface PhasesProps extends Controls {
  phases: NonNullable<LessonData['progress_bar']>;
  cursor: number;
}

/**
 * The header of a lesson with phases. `cursor` is the index of the current step. The header mounts again
 * after each step that hides it, so the progress starts at `cursor`, not at the first step.
 */
export function PhasesHeader({ phases, cursor, onClose, onReport }: PhasesProps) {
  const lines = useRef<GlobalGroupLinesTestLevelHandle>(null);
  const shown = useRef(cursor);
  useEffect(() => {
    if (cursor > shown.current) lines.current?.onNext();
    shown.current = cursor;
  }, [cursor]);

  const elements = (phases.elements ?? []).map((phase) => ({
    description: phase.description ?? '',
    quantity: phase.quantity ?? 0,
  }));
  return (
    <GlobalGroupLinesTestLevelV2
      ref={lines}
      data={{ elements, current_position: (phases.current_position || 1) + cursor }}
      onPressIconLeft={onClose}
      onPressIconRight={onReport}
    />
  );
}

const styles = StyleSheet.create({
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: ratioW(40),
    paddingHorizontal: ratioW(16),
  },
  bar: { marginBottom: ratioW(6) },
});
