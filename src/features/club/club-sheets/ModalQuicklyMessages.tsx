import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { GrowingField } from '#/components/GrowingField';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { ClubCard } from '#/features/club/club-base/ClubCard';
import { CornerCross } from '#/features/club/club-base/CornerCross';
import type { ClubRoomUser } from '#/features/club/club-base/records';
import { shortName } from '#/features/club/club-game/records';
import { useSingleAction } from '#/hooks/single-action';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

interface FormProps {
  user: ClubRoomUser;
  /** The learner's name, for the greeting. */
  from: string;
  onSend: (text: string) => void;
  onClose: () => void;
}

interface Props extends FormProps {
  isVisible: boolean;
  onHidden: () => void;
}

/** A message to another person in the room. It starts as a greeting, which the learner may change. */
export function ModalQuicklyMessages({ isVisible, onHidden, ...form }: Props) {
  function close() {
    Keyboard.dismiss();
    form.onClose();
  }

  return (
    <ModalWindow isVisible={isVisible} animation="zoom" onPressOutside={close} onHidden={onHidden}>
      <Form {...form} onClose={close} />
    </ModalWindow>
  );
}

function Form({ user, from, onSend, onClose }: FormProps) {
  const [text, setText] = useState(
    `Chào đằng ấy, mình là ${from}. Mình kết bạn bữa nào giao lưu tiếp nhé 😉`,
  );
  const { singleAction } = useSingleAction();
  const message = text.trim();

  return (
    <ClubCard>
      <Text accessibilityRole="header" size={20} weight="bold" style={styles.title}>
        {`Gửi lời nhắn đến ${shortName(user)}`}
      </Text>
      <GrowingField
        accessibilityLabel="Lời nhắn"
        value={text}
        onChangeText={setText}
        style={styles.field}
        textStyle={styles.text}
      />
      <GlobalButton
        isLinear
        text="Gửi"
        disabled={!message}
        bgDisable={CommonColors.B_W}
        containerStyle={styles.send}
        onPress={() => singleAction(onSend, message)}
      />
      <CornerCross onPress={onClose} />
    </ClubCard>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: ratioW(24), textAlign: 'center' },
  field: {
    width: '100%',
    minHeight: ratioW(76),
    maxHeight: ratioW(100),
    marginTop: ratioW(16),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.white1,
  },
  text: {
    ...Fonts.BeVietnamProRegular,
    padding: ratioW(12),
    // Not scaled: an iPhone's browser zooms in on a field with smaller letters.
    fontSize: 16,
    lineHeight: 22,
    color: CommonColors.text6,
  },
  send: { width: '100%', marginTop: ratioW(16) },
});
