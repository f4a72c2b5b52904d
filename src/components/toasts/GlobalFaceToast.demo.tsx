import { useRef } from 'react';
import { View } from 'react-native';

import { Images } from '#/assets/images';

import { GlobalButton } from '../buttons/GlobalButton';
import { GlobalFaceToast, type GlobalFaceToastHandle } from './GlobalFaceToast';

export default function GlobalFaceToastDemo() {
  const toast = useRef<GlobalFaceToastHandle>(null);
  return (
    <>
      <GlobalButton
        isLinear
        text="Khen"
        onPress={() => toast.current?.handleShow('Tuyệt vời!', Images.popup_face_3)}
      />
      <GlobalButton
        isLinear
        text="Động viên"
        onPress={() =>
          toast.current?.handleShow(
            'Gần đúng rồi, bạn nghe lại câu mẫu rồi thử thêm một lần nữa nhé!',
            Images.popup_face_2,
          )
        }
      />
      <GlobalButton
        isLinear
        text="Không có mặt"
        onPress={() => toast.current?.handleShow('Cố lên!')}
      />
      <GlobalButton isLinear text="Ẩn" onPress={() => toast.current?.handleHide()} />
      <View style={{ height: 330 }}>
        <GlobalFaceToast ref={toast} />
      </View>
    </>
  );
}
