import { useImperativeHandle, useState, type Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { TestLockPopup } from '../requests';
import { NeedingTopicItem } from './NeedingTopicItem';

export interface NeedingHandle {
  handleShow: (popup: TestLockPopup) => void;
}

/** Window that explains why a test is locked, and suggests topics that unlock it. */
export function ModalNeeding({ ref }: { ref?: Ref<NeedingHandle> }) {
  const [isVisible, setVisible] = useState(false);
  const [{ title, description, communicate_topics }, setPopup] = useState<TestLockPopup>({});
  const hide = () => setVisible(false);

  useImperativeHandle(ref, () => ({
    handleShow(popup) {
      setPopup(popup);
      setVisible(true);
    },
  }));

  return (
    <ModalWindow isVisible={isVisible} animation="zoom" backdropOpacity={0.8} onPressOutside={hide}>
      <View style={styles.card}>
        <Text accessibilityRole="header" size={20} weight="semibold" style={styles.title}>
          {title}
        </Text>
        <Text size={16} style={styles.description}>
          {description}
        </Text>
        <ScrollView bounces={false} style={styles.topics} contentContainerStyle={styles.rows}>
          {communicate_topics?.map((topic) => (
            <NeedingTopicItem key={topic.topic_id} data={topic} hide={hide} />
          ))}
        </ScrollView>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    alignItems: 'center',
    width: ratioW(343),
    padding: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  title: { lineHeight: ratioW(28), textAlign: 'center' },
  description: { marginTop: ratioW(8), lineHeight: ratioW(24), textAlign: 'center' },
  topics: { maxHeight: ratioW(260), flexGrow: 0, marginTop: ratioW(16) },
  rows: { gap: ratioW(8) },
});
