import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { LEARN_TYPE } from '#/constants/server-codes';
import type { LevelInfo, LevelItem, LevelMission } from '#/features/account/way-in/levels';
import type { HighLightHandle } from '#/features/course/learn-feed/components/ModalHighLight';
import type { Road } from '#/features/course/learn-feed/roads';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { BELOW_BUTTON, CertificateFace } from './CertificateFace';
import { CARD_PADDING, LevelCard } from './LevelCard';
import { LevelHeader } from './LevelHeader';
import { AwaitedMissions, MissionList } from './MissionList';
import { mainButton } from './missions';
import { Placeholder } from './Placeholder';

interface Props {
  road: Road;
  /**
   * The selected level's details or, until they have loaded, its entry in the row of levels. Locked levels
   * have no details.
   */
  levelInfo: LevelInfo | LevelItem | null;
  isLoadingContentLevel: boolean;
  /** Whether the level could not be loaded. */
  isFailed: boolean;
  onReload: () => void;
  /** Opens the level's next mission. */
  handleLearnOne: () => void;
  /** Whether the next mission is being loaded. */
  loadingDataCompleteStage: boolean;
  modalHighLightRef: RefObject<HighLightHandle | null>;
}

const BUTTON_HEIGHT = ratioW(48);

const NOTHING: LevelInfo = {};
const NO_MISSIONS: LevelMission[] = [];

const isCertificate = (mission?: LevelMission) =>
  mission?.type_learn_symbol === LEARN_TYPE.CHUNG_CHI_HOAN_THANH;

/** The distance from the card's lower edge up to the top of its main button. */
export const footOf = (level: LevelInfo | null) =>
  BUTTON_HEIGHT + (isCertificate(level?.mission?.[0]) ? BELOW_BUTTON : CARD_PADDING);

/** The card of the selected level, with its missions. */
export function ContentLevel({
  road,
  levelInfo,
  isLoadingContentLevel,
  isFailed,
  onReload,
  handleLearnOne,
  loadingDataCompleteStage,
  modalHighLightRef,
}: Props) {
  const level: LevelInfo = levelInfo ?? NOTHING;
  const missions = level.mission ?? NO_MISSIONS;
  const [first] = missions;

  if (first && isCertificate(first)) {
    return <CertificateFace road={road} mission={first} />;
  }

  const header = <LevelHeader level={level} isLoading={isLoadingContentLevel} />;
  if (isFailed) {
    return (
      <LevelCard>
        {header}
        <View style={styles.failed}>
          <Text size={14} style={styles.notice}>
            Chưa tải được nhiệm vụ của level này.
          </Text>
          <GlobalButton isLinear text="Tải lại" containerStyle={styles.reload} onPress={onReload} />
        </View>
      </LevelCard>
    );
  }
  if (level.is_lock) {
    return (
      <LevelCard style={styles.locked}>
        {header}
        <View style={styles.lock}>
          <Text size={14} style={styles.notice}>
            Hãy hoàn thành nhiệm vụ các level trước để mở khoá nội dung này bạn nhé!
          </Text>
        </View>
      </LevelCard>
    );
  }

  const isAwaited = isLoadingContentLevel && missions.length === 0;
  const buttonText = mainButton(missions);
  return (
    <LevelCard>
      {header}
      {isAwaited ? (
        <AwaitedMissions />
      ) : (
        <MissionList
          road={road}
          levelInfo={level}
          missions={missions}
          modalHighLightRef={modalHighLightRef}
        />
      )}
      {(isAwaited || buttonText) &&
        (isLoadingContentLevel ? (
          <Placeholder style={[styles.button, styles.placeholder]} />
        ) : (
          <GlobalButton
            isLinear
            useShadow
            text={buttonText}
            isLoading={loadingDataCompleteStage}
            containerStyle={styles.button}
            onPress={handleLearnOne}
          />
        ))}
    </LevelCard>
  );
}

const styles = StyleSheet.create({
  failed: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: ratioW(16) },
  reload: { width: ratioW(160) },
  locked: { flex: 0, flexBasis: 'auto', minHeight: ratioW(191), paddingBottom: ratioW(14) },
  lock: {
    flexGrow: 1,
    alignSelf: 'center',
    justifyContent: 'center',
    width: ratioW(315),
    marginTop: ratioW(12),
    padding: ratioW(12),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.white2,
  },
  notice: { lineHeight: ratioW(20), textAlign: 'center', color: CommonColors.gray1 },
  button: { alignSelf: 'center', marginTop: 10 },
  placeholder: { width: ratioW(295), height: BUTTON_HEIGHT },
});
