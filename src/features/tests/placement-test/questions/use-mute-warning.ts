import { useEffect } from 'react';
import { Alert } from 'react-native';

import { readVolume } from '#/platform/playback/volume';

/** The lowest volume, from 0 to 100, at which a recording can be understood. */
const AUDIBLE = 11;

/** Warns the learner if the phone's volume is too low to hear the recording. */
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
    // A phone whose volume can't be read is assumed to be loud enough.
    readVolume().then(warn, () => {});
    return () => {
      isHere = false;
    };
  }, []);
}
