import { useEffect } from 'react';
import { Alert } from 'react-native';

import { readVolume } from '#/platform/playback/volume';

/** Of 100: anything below can't be made out. */
const AUDIBLE = 11;

/** Tells the learner once that the phone is too quiet for what is to be heard. */
export function useMuteWarning() {
  useEffect(() => {
    let isHere = true;
    const warn = (volume = AUDIBLE) => {
      if (!isHere || volume >= AUDIBLE) return;
      Alert.alert(
        'Thông báo',
        'Âm lượng đang bị tắt. Hãy mở loa để không ảnh hưởng đến chất lượng bài kiểm tra bạn nhé!',
        [{ text: 'Tôi đã hiểu' }],
      );
    };
    // A phone that doesn't tell is taken for a loud one.
    readVolume().then(warn, () => {});
    return () => {
      isHere = false;
    };
  }, []);
}
