import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { Picture } from '#/platform/drawing/picture';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import type { Id } from '#/utils/id';

import type { CertificateTest } from '../requests';

interface Props {
  item: CertificateTest;
  /** Opens the window that explains why the test is locked. */
  handleShowNeedingPopup: (testId: Id) => void;
}

const STARTS: Partial<Record<string, string>> = { ENABLE: 'Bắt đầu', RE_TEST: 'Làm lại' };

/** One test of the list. Its status decides what can be pressed: the row, a button in it, or nothing. */
export function CertificateTestItem({ item, handleShowNeedingPopup }: Props) {
  const { test_id, title, description, thumbnail, status = '', summary_id } = item;
  const start = STARTS[status];

  const row = (
    <>
      <Picture source={thumbnail} style={styles.thumbnail} />
      <View style={styles.texts}>
        <Text size={16} weight="semibold" style={status === 'DISABLED' && styles.locked}>
          {title}
        </Text>
        <Text size={14} style={styles.description}>
          {description}
        </Text>
      </View>
      {start && (
        <GlobalButton
          isLinear
          text={start}
          borderRadius={ratioW(16)}
          containerStyle={styles.button}
          wrapBtn={styles.face}
          textStyle={styles.buttonText}
          onPress={() => navigate(SCREEN_NAME.OUTLINE_TEST_SCREEN, { data: { test_id } })}
        />
      )}
      {status === 'COMPLETED' && (
        <Icon name="check-circle" size={ratioW(24)} color={CommonColors.green} />
      )}
    </>
  );

  const presses: Partial<Record<string, () => void>> = {
    COMPLETED: () => navigate(SCREEN_NAME.EXAM_RESULT_SCREEN, { summary_id, isGoBack: true }),
    DISABLED_PROGRESS: () => handleShowNeedingPopup(test_id),
  };
  const press = presses[status];
  if (!press) return <View style={styles.card}>{row}</View>;
  return (
    <Pressable label={title} style={styles.card} onPress={press}>
      {row}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    width: ratioW(343),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  thumbnail: { width: ratioW(40), height: ratioW(40) },
  texts: { flex: 1, gap: ratioW(2) },
  locked: { color: CommonColors.gray4 },
  description: { lineHeight: ratioW(20), color: CommonColors.text8 },
  button: { width: ratioW(76), height: ratioW(32) },
  face: { paddingHorizontal: 0 },
  buttonText: { fontSize: ratioW(14) },
});
