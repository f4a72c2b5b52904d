import { useImperativeHandle, useState, type Ref } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { useBlockBack } from '#/hooks/back-press';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { isIphoneX, ratioW } from '#/theme/scale';

import { GlobalButton } from '../buttons/GlobalButton';
import { Gradient } from '../graphics/Gradient';
import { Text } from '../Text';
import { ModalWindow } from '../windows/ModalWindow';

export interface GlobalModalFunFactHandle {
  /** Shows the card. An empty title or content is left out. */
  handleShow: (title?: string, content?: string, imageUri?: string) => void;
}

interface Props {
  ref?: Ref<GlobalModalFunFactHandle>;
  /** Continues the lesson. Called once the card has closed. */
  handleStop?: () => void;
}

/**
 * A card with a fun fact between two parts of a lesson. Players pause while it is open. While the lesson's
 * screen is in front, the Back button of the phone or browser does nothing, even before the card opens. The
 * lesson has its own button for leaving.
 */
export function GlobalModalFunFact({ ref, handleStop }: Props) {
  const [isVisible, setVisible] = useState(false);
  const [fact, setFact] = useState({ title: '', content: '', imageUri: '' });

  useBlockBack();
  useImperativeHandle(ref, () => ({
    handleShow(title = 'Bạn có biết?', content = '', imageUri = '') {
      setFact({ title, content, imageUri });
      setVisible(true);
    },
  }));

  return (
    <ModalWindow isVisible={isVisible} place="fill" isBackdropQuick onHidden={handleStop}>
      <Gradient
        colors={[CommonColors.jade_green1, CommonColors.jade_green]}
        locations={[0, 0.94]}
        angle={137}
        style={styles.card}
      >
        <ScrollView contentContainerStyle={styles.fact} showsVerticalScrollIndicator={false}>
          <Image source={fact.imageUri || null} contentFit="contain" style={styles.picture} />
          {!!fact.title && (
            <Text size={24} weight="semibold" style={styles.title}>
              {fact.title}
            </Text>
          )}
          {!!fact.content && (
            <Text size={16} style={styles.content}>
              {fact.content}
            </Text>
          )}
        </ScrollView>
        <GlobalButton
          text="Tiếp tục"
          containerStyle={styles.button}
          onPress={() => setVisible(false)}
        />
      </Gradient>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, alignItems: 'center' },
  fact: { alignItems: 'center' },
  picture: {
    width: ratioW(297),
    height: ratioW(215),
    marginTop: ratioW(isIphoneX() ? 180 : 117),
    marginBottom: ratioW(55),
  },
  title: { width: '85%', lineHeight: ratioW(30), textAlign: 'center', color: CommonColors.white },
  content: {
    maxWidth: ratioW(300),
    marginTop: ratioW(8),
    lineHeight: ratioW(20),
    textAlign: 'center',
    color: CommonColors.white,
  },
  button: {
    width: ratioW(327),
    marginTop: ratioW(16),
    marginBottom: ratioW(48),
    backgroundColor: CommonColors.blue1,
  },
});
