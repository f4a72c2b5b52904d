import { useEffect, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { ShareCard, type ShareCardHandle } from '#/components/graphics/ShareCard';
import { Text } from '#/components/Text';
import { trackingScreen } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { AchievementTiles } from './AchievementTiles';
import { nameOnCertificate, type CompletionCertificate } from './certificate';
import { Pictures } from './pictures';

const PICTURE = {
  fileName: 'chung-chi-lumora',
  format: 'jpg',
  title: 'Lộ trình tiếng Anh dành riêng cho bạn',
} as const;

interface Props {
  data: CompletionCertificate | null;
  ref?: Ref<ShareCardHandle>;
}

/** The learner's certificate as a picture to share. It is rendered off screen. */
export function ShotShareScreen({ data, ref }: Props) {
  const name = useSelector(({ user }) => nameOnCertificate(user.profile));

  useEffect(() => trackingScreen('congrat_vocab_finish'), []);

  if (!data || !Object.keys(data).length) return null;
  const [day, month, year] = data.completion_date?.split('-') ?? [];
  return (
    <ShareCard
      ref={ref}
      picture={PICTURE}
      size={SIZE}
      background={Pictures.bg_share}
      style={styles.card}
    >
      <Text size={10} weight="bold" style={styles.name}>
        {name} đã hoàn thành
      </Text>
      <Text size={20} style={styles.level}>
        Tiếng Anh trung cấp B1
      </Text>
      <Text size={12} style={styles.date}>
        {day && `${day} tháng ${month} năm ${year}`}
      </Text>
      <View style={styles.box}>
        <AchievementTiles certificate={data} />
      </View>
    </ShareCard>
  );
}

const SIZE = ratioW(375);

const styles = StyleSheet.create({
  card: { paddingTop: ratioW(160) },
  name: { lineHeight: ratioW(16), color: CommonColors.jade_green1 },
  level: { lineHeight: ratioW(30), color: CommonColors.white },
  date: { lineHeight: ratioW(18), color: CommonColors.white },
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
