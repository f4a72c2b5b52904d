import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { StyleSheet } from 'react-native';

import { Images } from '#/assets/images';
import { Text } from '#/components/Text';
import { ClubNotice } from '#/features/club/club-base/ClubNotice';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { saveWatchDemo } from '../requests';

interface Props {
  isVisible: boolean;
  /** Called after the learner has closed the welcome. */
  onContinue: () => void;
}

/**
 * Welcomes a newcomer. The welcome is saved as seen as soon as it opens, so that it isn't shown again on the
 * next visit.
 */
export function ModalNewClub({ isVisible, onContinue }: Props) {
  const dispatch = useDispatch();
  const [isRead, setRead] = useState(false);
  if (!isVisible && isRead) setRead(false);

  useEffect(() => {
    if (isVisible) dispatch(saveWatchDemo({}));
  }, [isVisible, dispatch]);

  return (
    <ClubNotice
      isVisible={isVisible && !isRead}
      hasCross
      title={
        <>
          {'Chào mừng bạn đến với\n'}
          <Text style={styles.green}>CLUB</Text>
        </>
      }
      picture={
        <Image
          source={Images.img_welcome}
          style={styles.picture}
          contentFit="contain"
          aria-hidden
        />
      }
      text={
        <>
          {'Nơi kết nối với bạn bè muôn phương để cải thiện kỹ năng nói thông qua '}
          <Text weight="bold" style={styles.green}>
            trò truyện trực tiếp
          </Text>
        </>
      }
      choices={[{ text: 'Xem hướng dẫn', onChosen: onContinue }]}
      onClose={() => setRead(true)}
    />
  );
}

const styles = StyleSheet.create({
  green: { color: CommonColors.jade_green },
  picture: { width: ratioW(279), height: ratioW(202) },
});
