import { useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { GradientText } from '#/components/graphics/GradientText';
import { Icon } from '#/components/graphics/Icon';
import { LinearProgress } from '#/components/progress/LinearProgress';
import { Text } from '#/components/Text';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import type { StageItem } from '#/features/course/learn-feed/store/road';
import { cardFromStart, useSnappingRow } from '#/platform/input/snapping-row';
import { GlobalVariable } from '#/services/global-variable';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { useSituationChoice } from './choose-situation';
import type { MarkedSituation, MarkedStage } from './marks';
import type { LockKind } from './PopupLock';
import { CARD_WIDTH, SituationCard } from './SituationCard';

interface Props {
  data: MarkedStage;
  handleShowPopupLock: (kind: LockKind, stage: StageItem) => void;
}

/** How long the progress bar takes to fill, in milliseconds. */
const FILL = 1500;

/** A stage of the road with a row of its situations. */
export function ItemStages({ data: stage, handleShowPopupLock }: Props) {
  const { description, is_lock, stage_progress = 0, situations, learnCurrent } = stage;
  // Stages of the vocabulary road have their title in `name`. They are shown here only if a campaign has
  // opened this screen.
  const title = stage.stage_name ?? stage.name;
  const choose = useSituationChoice();
  const row = useRef<FlatList<MarkedSituation>>(null);
  const snapping = useSnappingRow(row, STEP);

  function open(situation: MarkedSituation) {
    const isGuest = !GlobalVariable.accessToken;
    const needsAccount = situation.is_lock_on_board || situation.is_lock_register;
    if (situation.is_lock) handleShowPopupLock('IS_LOCK', stage);
    else if (isGuest && needsAccount) handleShowPopupRegister(SCREEN_NAME.STAGES_SCREEN);
    else if (situation.is_lock_on_board) handleShowPopupLock('IS_LOCK_ON_BOARD', stage);
    else choose(stage, situation);
  }

  return (
    <View style={styles.stage}>
      <View style={styles.header}>
        <View style={styles.names}>
          <Text
            accessibilityRole="header"
            size={18}
            weight="bold"
            numberOfLines={1}
            style={{ color: is_lock ? CommonColors.gray5 : CommonColors.blue1 }}
          >
            {title}
          </Text>
          <Text size={14} numberOfLines={1} style={styles.description}>
            {description}
          </Text>
        </View>
        {is_lock && (
          <View role="img" aria-label="Bị khoá">
            <Icon name="lock" size={ratioW(20)} color={CommonColors.gray5} />
          </View>
        )}
      </View>
      <View style={styles.progress}>
        <View style={styles.bar}>
          <LinearProgress
            isGradient
            progress={stage_progress}
            width="100%"
            height={ratioH(6)}
            unfilledColor={CommonColors.shadow6}
            animationConfig={{ duration: FILL }}
          />
        </View>
        <GradientText colors={CommonColors.greenGradient} size={14} weight="bold">
          {`${Math.round(stage_progress)}%`}
        </GradientText>
      </View>
      <FlatList
        ref={row}
        horizontal
        data={situations}
        keyExtractor={({ id }) => String(id)}
        initialScrollIndex={learnCurrent}
        getItemLayout={(_, index) => ({ index, length: STEP, offset: index * STEP })}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cards}
        {...snapping}
        style={[styles.row, snapping.style]}
        renderItem={({ item }) => (
          <View style={[styles.slot, cardFromStart(MARGIN)]}>
            <SituationCard data={item} onPress={() => open(item)} />
          </View>
        )}
      />
    </View>
  );
}

const MARGIN = ratioW(16);
const GAP = ratioW(18);
const STEP = CARD_WIDTH + GAP;

const styles = StyleSheet.create({
  stage: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: GAP, paddingHorizontal: MARGIN },
  names: { flex: 1 },
  description: { color: CommonColors.text8 },
  progress: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(10),
    paddingHorizontal: MARGIN,
    marginVertical: ratioH(8),
  },
  bar: { flex: 1 },
  row: { flex: 1 },
  cards: { paddingHorizontal: MARGIN },
  slot: { width: CARD_WIDTH, marginRight: GAP },
});
