import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioH } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { HeaderIcon } from '../headers/HeaderIcon';
import { Icon } from '../graphics/Icon';
import { GlobalLineTestLevelV2, type GlobalLineTestLevelHandle } from './GlobalLineTestLevelV2';
import { phasesOf, placeIn, stateAt, type LessonRoad } from './road';

export interface GlobalGroupLinesTestLevelHandle {
  /** One step forward on the road. */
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

/** Points above the bars that their titles need, where no status bar gives the room. */
const TITLE_ROOM = 22;

/** The header of a lesson whose road has named phases. Where it begins is read once. */
export function GlobalGroupLinesTestLevelV2({
  data = PHRASE_LESSON,
  onPressIconLeft,
  onPressIconRight,
  ref,
}: Props) {
  const marginTop = Math.max(useNavPadding() + ratioH(14), TITLE_ROOM);
  const [start] = useState((data.current_position || 1) - 1);
  const [position, setPosition] = useState(start);
  const [width, setWidth] = useState(0);
  /** The steps still to take; the first one is on its way. Fast calls lose none. */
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
    <View style={[styles.header, { marginTop }]}>
      <View style={styles.row}>
        <HeaderIcon
          icon={<Icon name="x" color={CommonColors.gray12} />}
          label="Đóng"
          onPress={onPressIconLeft}
        />
        <View
          accessible
          accessibilityRole="progressbar"
          accessibilityLabel={current?.title}
          accessibilityValue={{ min: 0, max: total, now: Math.min(position, total) }}
          style={styles.lines}
          // Under another screen a browser measures nothing: the bars must stay, to end their moves.
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}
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
        </View>
        <Icon name="flag" size={18} color={CommonColors.jade_green} />
        <View style={styles.divider} />
        <HeaderIcon
          icon={<Icon name="alert" color={CommonColors.gray12} />}
          label="Báo lỗi"
          onPress={onPressIconRight}
        />
      </View>
      <View style={styles.hairline} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: ratioH(8) },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  // Room for the first title, which stands over the left end of its bar.
  lines: {
    flex: 1,
    flexDirection: 'row',
    height: ratioH(6),
    marginLeft: 28,
    marginRight: 6,
  },
  divider: { width: 1, height: 16, marginHorizontal: 10, backgroundColor: CommonColors.white4 },
  hairline: { height: StyleSheet.hairlineWidth, backgroundColor: CommonColors.white4 },
});
