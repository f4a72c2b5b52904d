import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Loading } from '#/components/loaders/Loading';
import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { changeNameCertificate } from '../requests';

const LONGEST = 16;

export interface ChangeNameHandle {
  handleShow: () => void;
}

interface Props {
  ref?: Ref<ChangeNameHandle>;
  level?: string;
  /** Called with the new name when the server has accepted it. */
  handleChange: (name: string) => void;
}

/** Window in which the learner enters a new name for the certificate. */
export function ModalChangeName({ ref, level, handleChange }: Props) {
  const [isVisible, setVisible] = useState(false);
  const [name, setName] = useState('');
  const [error, setError] = useState('');
  const [send, isBusy] = useRequest(changeNameCertificate);
  /**
   * Blocks a second press while the request is on its way. The server accepts only one change, so a second
   * request would fail.
   */
  const isSending = useRef(false);
  const close = () => setVisible(false);

  useImperativeHandle(ref, () => ({
    handleShow() {
      setName('');
      setError('');
      setVisible(true);
    },
  }));

  function handleSubmit() {
    if (isSending.current) return;
    if (!name.trim()) {
      setError('Tên không được để trống');
      return;
    }
    isSending.current = true;
    send({
      data: { name, level },
      onSuccess() {
        handleChange(name);
        close();
      },
      onFail(reason) {
        isSending.current = false;
        showFailure(reason);
        // Opens the window again if the learner has closed it meanwhile, so that they can retry.
        setVisible(true);
      },
    });
  }

  return (
    <ModalWindow isVisible={isVisible} onPressOutside={close}>
      <View style={styles.card}>
        <Text accessibilityRole="header" size={20} weight="semibold">
          Bạn có một lần đổi tên
        </Text>
        <Text size={16} style={styles.hint}>
          Không quá {LONGEST} ký tự
        </Text>
        <TextInput
          accessibilityLabel="Tên trên chứng chỉ"
          allowFontScaling={false}
          autoComplete="name"
          maxLength={LONGEST}
          returnKeyType="done"
          underlineColorAndroid="transparent"
          value={name}
          style={styles.field}
          onChangeText={(text) => {
            setName(text);
            setError('');
          }}
          onSubmitEditing={handleSubmit}
        />
        <Text accessibilityLiveRegion="polite" size={14} style={styles.error}>
          {error}
        </Text>
        <GlobalButton
          isLinear
          text="Xác nhận"
          containerStyle={styles.button}
          onPress={handleSubmit}
        />
        <View style={styles.close}>
          <HeaderIcon icon={<Icon name="x" />} label="Đóng" onPress={close} />
        </View>
        {isBusy && <Loading />}
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    alignItems: 'center',
    width: ratioW(327),
    paddingTop: ratioW(40),
    paddingBottom: ratioW(24),
    borderRadius: ratioW(24),
    overflow: 'hidden',
    backgroundColor: CommonColors.white,
  },
  hint: { marginTop: ratioW(4), color: CommonColors.text8 },
  field: {
    ...Fonts.BeVietnamProSemiBold,
    width: ratioW(279),
    minHeight: ratioW(68),
    marginTop: ratioW(20),
    padding: 0,
    borderRadius: ratioW(12),
    fontSize: ratioW(24),
    textAlign: 'center',
    color: CommonColors.blue1,
    backgroundColor: CommonColors.white1,
  },
  error: {
    minHeight: ratioW(20),
    marginVertical: ratioW(8),
    lineHeight: ratioW(20),
    color: CommonColors.red5,
  },
  button: { width: ratioW(285) },
  close: { position: 'absolute', top: ratioW(14), right: ratioW(14) },
});
