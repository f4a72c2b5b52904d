import { useImperativeHandle, useState, type Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Process } from '../Process';
import type { CertificateCondition, LevelCertificate } from '../requests';

type Conditions = Pick<LevelCertificate, 'title' | 'elements'>;

export interface ConditionsHandle {
  onShow: (conditions: Conditions) => void;
}

/** Window that lists the conditions for a level's certificate, and how much of each the learner has done. */
export function ModalConditionOfAchievement({ ref }: { ref?: Ref<ConditionsHandle> }) {
  const [isVisible, setVisible] = useState(false);
  const [{ title, elements }, setConditions] = useState<Conditions>({});
  const [opening, setOpening] = useState(0);
  const hide = () => setVisible(false);

  useImperativeHandle(ref, () => ({
    onShow(conditions) {
      setConditions(conditions);
      setOpening((count) => count + 1);
      setVisible(true);
    },
  }));

  return (
    <ModalWindow isVisible={isVisible} onPressOutside={hide}>
      <View style={styles.card}>
        <Text accessibilityRole="header" size={20} weight="semibold" style={styles.title}>
          {title || 'Điều kiện để đạt được'}
        </Text>
        {/* The key restarts the bars' animation each time the window opens, even if it hasn't finished
            closing. */}
        <ScrollView
          key={opening}
          bounces={false}
          showsVerticalScrollIndicator={false}
          style={styles.rows}
        >
          {elements?.map((condition, index) => (
            <Condition key={index} condition={condition} />
          ))}
        </ScrollView>
        <GlobalButton isLinear text="Đã hiểu" containerStyle={styles.button} onPress={hide} />
      </View>
    </ModalWindow>
  );
}

function Condition({ condition }: { condition: CertificateCondition }) {
  const { icon, title, description, unit, current_quantity = 0, total_quantity = 0 } = condition;
  return (
    <View style={styles.row}>
      <Image source={icon} style={styles.icon} />
      <View style={styles.texts}>
        <Text size={14} weight="medium">
          {title}
        </Text>
        <Text size={12} style={styles.description}>
          {description}
        </Text>
        <View style={styles.progress}>
          <View style={styles.track}>
            <Process
              height={6}
              data={{ progress: Math.round((current_quantity / total_quantity) * 100) }}
            />
          </View>
          <Text size={12} weight="medium">
            {current_quantity}/{total_quantity} {unit}
          </Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    alignItems: 'center',
    width: ratioW(343),
    paddingVertical: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  title: { paddingHorizontal: ratioW(24), lineHeight: ratioW(28), textAlign: 'center' },
  rows: { width: '100%', height: ratioW(246), flexGrow: 0, marginVertical: ratioW(16) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(20),
  },
  icon: { width: ratioW(64), height: ratioW(64), borderRadius: ratioW(32) },
  texts: { flex: 1, gap: ratioW(2) },
  description: { lineHeight: ratioW(18), color: CommonColors.text8 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8), marginTop: ratioW(4) },
  track: { width: ratioW(111) },
  button: { width: '80%' },
});
