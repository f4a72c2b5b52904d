import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { CommonColors } from '#/theme/colors';

import { ButtonApp } from './buttons/ButtonApp';
import { Icon } from './graphics/Icon';
import { InputText } from './InputText';
import { Text } from './Text';

export default function InputTextDemo() {
  const phone = useRef<TextInput>(null);
  const [number, setNumber] = useState('');
  const [secret, setSecret] = useState('mật khẩu');
  return (
    <>
      <InputText
        ref={phone}
        placeholder="Số điện thoại"
        keyboardType="phone-pad"
        removeSpaceInput
        value={number}
        onChangeText={setNumber}
        iconUnActive={<Icon name="phone" color={CommonColors.B_W} />}
        iconActive={<Icon name="phone" color={CommonColors.jade_green} />}
      />
      <Text style={{ textAlign: 'center' }}>Đã nhập: “{number}”</Text>
      <InputText
        placeholder="Mật khẩu"
        secureTextEntry
        value={secret}
        onChangeText={setSecret}
        error={secret.length < 6 ? 'Mật khẩu cần ít nhất 6 ký tự.' : undefined}
      />
      <InputText
        placeholder="Email"
        error="Email này chưa đúng, bạn xem lại giúp mình nhé, có thể thiếu dấu @."
        iconUnActive={<Icon name="mail" color={CommonColors.B_W} />}
        iconError={<Icon name="alert" color={CommonColors.red5} />}
      />
      <InputText placeholder="Ô bị khoá" value="Không sửa được" editable={false} />
      <ButtonApp
        isLinear
        text="Nhập số điện thoại"
        onPress={() => phone.current?.focus()}
        containerStyle={{ alignSelf: 'center' }}
      />
    </>
  );
}
