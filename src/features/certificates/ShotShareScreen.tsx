import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Images } from '#/assets/images';
import { Text } from '#/components/Text';
import { showSuccess } from '#/components/toasts/toast-facade';
import { sharePicture } from '#/platform/share-picture';
import { trackingScreen } from '#/services/tracking';
import type { RootState } from '#/store/state';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import { AchievementTiles } from './AchievementTiles';
import { nameOnCertificate, type CompletionCertificate } from './certificate';

export interface ShotShareHandle {
  /** Makes a picture of the certificate, and offers to share it. Ends when the learner has chosen. */
  handleShare: () => Promise<void>;
}

interface Props {
  data: CompletionCertificate | null;
  ref?: Ref<ShotShareHandle>;
}

/** The learner's certificate as a picture, out of sight. */
export function ShotShareScreen({ data, ref }: Props) {
  const card = useRef<View>(null);
  const name = useSelector(({ user }: RootState) => nameOnCertificate(user.profile));

  useEffect(() => trackingScreen('congrat_vocab_finish'), []);

  async function share() {
    const isSaved = await sharePicture({
      view: card,
      fileName: 'chung-chi-lumora',
      title: 'Lộ trình tiếng Anh dành riêng cho bạn',
    });
    if (isSaved) showSuccess({ title: 'Tải ảnh thành công' });
  }

  useImperativeHandle(ref, () => ({
    async handleShare() {
      // Whoever changes their mind hears nothing of it.
      if (card.current) await share().catch(() => {});
    },
  }));

  if (!data || !Object.keys(data).length) return null;
  const [day, month, year] = data.completion_date?.split('-') ?? [];
  return (
    <View ref={card} collapsable={false} aria-hidden pointerEvents="none" style={styles.card}>
      <Image source={Images.bg_share} style={styles.background} />
      <Text style={styles.name}>{name} đã hoàn thành</Text>
      <Text style={styles.level}>Tiếng Anh trung cấp B1</Text>
      <Text style={styles.date}>{day && `${day} tháng ${month} năm ${year}`}</Text>
      <View style={styles.box}>
        <AchievementTiles certificate={data} />
      </View>
    </View>
  );
}

const SIZE = ratioW(375);

const styles = StyleSheet.create({
  // Beside the screen, not transparent: phones make an empty picture of what can't be seen.
  card: {
    position: 'absolute',
    top: 0,
    left: -2 * SIZE,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    paddingTop: ratioW(160),
  },
  background: { position: 'absolute', ...absoluteStyle, width: SIZE, height: SIZE },
  name: {
    ...Fonts.BeVietnamProBold,
    fontSize: ratioW(10),
    lineHeight: ratioW(16),
    color: CommonColors.jade_green1,
  },
  level: { fontSize: ratioW(20), lineHeight: ratioW(30), color: CommonColors.white },
  date: { fontSize: ratioW(12), lineHeight: ratioW(18), color: CommonColors.white },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    width: ratioW(236),
    height: ratioW(79),
    marginTop: ratioW(12),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white,
  },
});
