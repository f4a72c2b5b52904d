import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';

import { Icon } from '../graphics/Icon';
import { HeaderIcon } from '../headers/HeaderIcon';
import { GlobalLineTestLevelV2, type GlobalLineTestLevelHandle } from './GlobalLineTestLevelV2';
import { phasesOf, placeIn, stateAt, type LessonRoad } from './road';
import { RoadHeader } from './RoadHeader';

export interface GlobalGroupLinesTestLevelHandle {
  /** Moves one step forward. */
  onNext: () => void;
  onBack: () => void;
}

interface Props {
  data?: LessonRoad;
  onPressIconLeft?: () => void;
  onPressIconRight?: () => void;
  ref?: Ref<GlobalGroupLinesTestLevelHandle>;
}

const PHRASE_LESSON: LessonRoad = {
  current_position: 1,
  elements: [
    { description: 'Nạp cụm', quantity: 4 },
    { description: 'Ghép câu', quantity: 4 },
    { description: 'Phản xạ', quantity: 4 },
  ],
};

/** The header of a lesson with named phases. It reads `current_position` only when it mounts. */
export function GlobalGroupLinesTestLevelV2({
  data = PHRASE_LESSON,
  onPressIconLeft,
  onPressIconRight,
  ref,
}: Props) {
  const [start] = useState((data.current_position || 1) - 1);
  const [position, setPosition] = useState(start);
  const [width, setWidth] = useState(0);
  /** Queued moves, so that quick calls aren't lost. The first move in the queue is in progress. */
  const [steps, setSteps] = useState<{ by: 1 | -1 }[]>([]);
  const hasBegun = useRef(false);
  const selected = useRef<GlobalLineTestLevelHandle>(null);

  const phases = phasesOf(data);
  const total = phases.at(-1)?.end ?? 0;
  const current = phases.find((phase) => stateAt(position, phase) === 'SELECTED');

  useImperativeHandle(ref, () => {
    const ask = (by: 1 | -1) => () => setSteps((waiting) => [...waiting, { by }]);
    return { onNext: ask(1), onBack: ask(-1) };
  }, []);

  const take = useEffectEvent(({ by }: { by: 1 | -1 }) => {
    const finish = (next: number) => {
      setPosition(next);
      setSteps(([, ...waiting]) => waiting);
    };
    if (!selected.current || position + by < 0) finish(position);
    else selected.current[by > 0 ? 'onNext' : 'onBack'](() => finish(position + by));
  });
  const [step] = steps;
  useEffect(() => {
    if (step) take(step);
  }, [step]);

  return (
    <RoadHeader
      title={current?.title}
      now={Math.min(position, total)}
      total={total}
      onPressIconLeft={onPressIconLeft}
      // A browser measures a width of 0 while another screen covers this one. The old width keeps the bars
      // mounted, so that they can finish their animations.
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}
      right={
        <>
          <View style={styles.divider} />
          <HeaderIcon
            icon={<Icon name="alert" color={CommonColors.gray12} />}
            label="Báo lỗi"
            onPress={onPressIconRight}
          />
        </>
      }
    >
      {width > 0 &&
        phases.map((phase, index) => (
          <GlobalLineTestLevelV2
            key={index}
            ref={phase === current ? selected : undefined}
            data={{
              title: phase.title,
              quantity: phase.quantity,
              widthItemLine: width / phases.length,
              initSelectedIndex: placeIn(phase, start),
            }}
            stateLine={stateAt(position, phase)}
            isBeginAnimationRef={hasBegun}
          />
        ))}
    </RoadHeader>
  );
}

const styles = StyleSheet.create({
  divider: { width: 1, height: 16, marginHorizontal: 10, backgroundColor: CommonColors.white4 },
});
