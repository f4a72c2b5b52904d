import { useEffect, useRef } from 'react';
import { Image } from 'react-native';

import { Images } from '#/assets/images';

import { GlobalButton } from '../buttons/GlobalButton';
import { Text } from '../Text';
import { handleReportSuccess } from '../windows/popup-facade';
import { GlobalSmallToast, type GlobalSmallToastHandle } from './GlobalSmallToast';

function Layout({ typeToast }: { typeToast: 1 | 2 | 3 }) {
  const toast = useRef<GlobalSmallToastHandle>(null);
  useEffect(() => {
    const icon = <Image source={Images.icon2_head} style={{ width: 48, height: 48 }} />;
    toast.current?.handleShow('Phát âm chuẩn rồi đó!', icon);
  }, []);
  return (
    <>
      <Text>Kiểu {typeToast}</Text>
      <GlobalSmallToast ref={toast} typeToast={typeToast} duration={null} />
    </>
  );
}

export default function GlobalSmallToastDemo() {
  return (
    <>
      <GlobalButton isLinear text="Cảm ơn đã báo lỗi" onPress={handleReportSuccess} />
      <Layout typeToast={1} />
      <Layout typeToast={2} />
      <Layout typeToast={3} />
    </>
  );
}
