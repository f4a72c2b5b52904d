/*
 * Asks for confirmation in two steps inside one popup before an account is deleted. `isLastStep`
 * picks one of two objects with the same fields, and the layout below shows whichever was picked.
 * The first link only moves on to the second warning; the second link calls `onDelete`. Visibility
 * belongs to the owner, while the step is kept here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { TapShield } from '#/components/TapShield';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

interface Props {
  /**
   * The popup never hides itself, so the owner must set this to false in `onClose`.
   */
  isVisible: boolean;
  /**
   * Called when the learner stays, taps beside the popup, or confirms the second warning. A call
   * therefore doesn't mean that they kept the account.
   */
  onClose: () => void;
  /** Called when the learner has confirmed twice that they want to delete the account. */
  onDelete: () => void;
}

/**
 * Warns the learner twice before they delete the account. If they close the popup with a tap beside it, it
 * later opens again with the same warning.
 */
export function DeleteAccountPopup({ isVisible, onClose, onDelete }: Props) {
  // Survives closing for as long as the owner keeps this component mounted, even while `isVisible`
  // is false.
  const [isLastStep, setLastStep] = useState(false);

  const warning = {
    title: 'Bạn chắc chắn chứ?',
    body: (
      <>
        Toàn bộ lộ trình học của bạn sẽ bị mất vĩnh viễn và{' '}
        <Text style={styles.orange}>không thể khôi phục được.</Text>
      </>
    ),
    stay: 'Không xoá nữa đâu',
    onStay: onClose,
    leave: 'Tiếc quá nhưng ... Vẫn xoá',
    // Calls neither callback, so the popup stays open and only its content changes.
    onLeave: () => setLastStep(true),
  };
  // Its title must differ from the first one, because the title is the key of `TapShield`. With
  // equal titles, React would keep the old shield instead of mounting a new one for this step.
  const lastWarning = {
    title: 'Tài khoản sắp bị xoá',
    body: (
      <>
        Tài khoản của bạn sẽ bị{' '}
        <Text weight="bold" style={styles.strong}>
          xoá vĩnh viễn sau 30 ngày nữa.
        </Text>{' '}
        Trong thời gian này, bạn có thể đăng nhập để huỷ việc xoá tài khoản
      </>
    ),
    stay: 'Thôi không xoá nữa',
    // Unlike a tap beside the popup, this goes back to the first step, so the next opening starts
    // with the first warning.
    onStay() {
      onClose();
      setLastStep(false);
    },
    leave: 'Buồn thật nhưng ... Vẫn xoá',
    // Closes before deleting, so `onClose` must not discard anything that `onDelete` needs.
    onLeave() {
      onClose();
      onDelete();
    },
  };
  const { title, body, stay, onStay, leave, onLeave } = isLastStep ? lastWarning : warning;

  return (
    <ModalWindow isVisible={isVisible} backdropOpacity={0.6} onPressOutside={onClose}>
      <View style={styles.card}>
        <View style={styles.icon}>
          <Icon name="trash" size={32} color={CommonColors.red1} />
        </View>
        <Text role="heading" weight="bold" style={styles.title}>
          {title}
        </Text>
        <Text size={16} style={styles.body}>
          {body}
        </Text>
        <GlobalButton isLinear text={stay} onPress={onStay} />
        <Pressable style={styles.leave} onPress={onLeave}>
          <Text size={14} style={styles.link}>
            {leave}
          </Text>
        </Pressable>
        {/* Without this shield, a double tap could press the links of both warnings, which are in the
            same place. */}
        <TapShield key={title} />
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '95%',
    alignSelf: 'center',
    alignItems: 'center',
    padding: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  icon: { padding: ratioW(16), borderRadius: ratioW(32), backgroundColor: '#FFEFEC' },
  title: {
    marginTop: ratioH(16),
    fontSize: 24,
    lineHeight: 32,
    textAlign: 'center',
    color: CommonColors.text1,
  },
  body: {
    marginTop: ratioH(8),
    marginBottom: ratioH(24),
    lineHeight: 24,
    textAlign: 'center',
    color: CommonColors.text2,
  },
  orange: { color: CommonColors.orange },
  strong: { color: CommonColors.shadowText },
  leave: { marginTop: ratioH(8), padding: ratioW(8) },
  link: { textDecorationLine: 'underline', color: CommonColors.text2 },
});
