import { useRef } from 'react';
import { View } from 'react-native';

import { GlobalButton } from '../buttons/GlobalButton';
import { AlertModal, type AlertModalHandle } from './AlertModal';

export default function AlertModalDemo() {
  const banner = useRef<AlertModalHandle>(null);
  const alert = (text: string, isError?: boolean) => () => banner.current?.onShow(text, isError);
  return (
    <View style={{ minHeight: 400, paddingTop: 160, gap: 16 }}>
      <GlobalButton
        isLinear
        text="Mất mạng"
        onPress={alert('Mất kết nối rồi, bạn kiểm tra lại mạng rồi thử tải video lần nữa nhé')}
      />
      <GlobalButton
        isLinear
        text="Đã tải xong"
        onPress={alert('Đã tải xuống bộ nhớ thiết bị', false)}
      />
      <AlertModal ref={banner} />
    </View>
  );
}
